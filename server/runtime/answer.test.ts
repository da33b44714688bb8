import { expect, test } from 'vitest'
import { HtmlToText } from '../../src/app/module.ts'
import { PedirAjudaLogin } from '../../src/app/session/access.ts'
import { type Operation, screen } from '../../src/runtime/contract.ts'
import { LongInteger, Text } from '../../src/runtime/record.ts'
import { people } from '../people/people.ts'
import '../frame/module.ts'
import '../session/answers.ts'
import { answerAnyone, app } from './answer.ts'
import { startSession } from './sessions.ts'

const session = startSession(people[0]!).token
const post = (operation: Operation, inputs: object) =>
  app.request(`/${operation.address}`, {
    method: 'POST',
    headers: { authorization: `Bearer ${session}` },
    body: JSON.stringify({ inputs }),
  })
const COUNT = screen('Teste.Tela', {}).serverAction('Contar', { Ano: LongInteger, Nome: Text }, {})
answerAnyone(COUNT, () => ({}))
const help = (Email: string) => post(PedirAjudaLogin, { Nome: 'Ana', Motivo: 'Senha', Email })
const asText = async (Html: string) =>
  (await (await post(screen('Common.Tela', {}).uses(HtmlToText), { Html })).json()).outputs.Text

test.each([
  ['ana@exemplo.gov.br', true],
  ['ana.lima+app@sub.exemplo.org', true],
  ['ana@exemplo', false],
  ['ana@exemplo.', false],
  ['ana lima@exemplo.org', false],
  ['ana@lima@exemplo.org', false],
])('help is answered to a real address only: %s', async (address, Sucesso) => {
  expect((await (await help(address)).json()).outputs.Sucesso).toBe(Sucesso)
})

test('no text that a caller sends keeps the server from answering others', async () => {
  const start = process.cpuUsage()
  await help('@.'.repeat(100_000))
  for (const piece of ['<', '<script', '<br ', '&']) await asText(piece.repeat(100_000))
  // What it costs, not how long it takes: other work may hold the processor.
  expect(process.cpuUsage(start).user).toBeLessThan(1_000_000)
  expect(await asText('<style>p{}</style><p>A&amp;B &constructor;<br>C</p>')).toBe('A&B &constructor;\nC\n')
})

test('a page of strangers tells the server nothing', async () => {
  const status = async (site: string) =>
    (await app.request('/local/nada', { method: 'POST', headers: { 'sec-fetch-site': site } })).status
  expect(await Promise.all(['cross-site', 'same-site', 'same-origin'].map(status))).toEqual([403, 403, 404])
})

test('a list that no form has is refused before its entries are compared', async () => {
  const reply = await help(Array(2001).fill('a') as never)
  expect([reply.status, (await reply.json()).name]).toEqual([500, 'TooLarge'])
})

test('what the contract does not know is refused, whatever the operation', async () => {
  const status = async (body: string) => {
    const reply = await app.request(`/${COUNT.address}`, { method: 'POST', body })
    return [reply.status, (await reply.json()).name]
  }
  expect(await status('{"inputs":{"Ano":"2027","Nome":"Ana"}}')).toEqual([200, undefined])
  for (const body of ['{"inputs":{"Ano":"dois"}}', '{"inputs":{"Nome":{"toString":1}}}', 'null', 'Ano=2027'])
    expect(await status(body)).toEqual([400, 'Misread'])
})

test('a body for which no file is reason enough is refused', async () => {
  const reply = await help('a'.repeat(50_000_000))
  expect([reply.status, (await reply.json()).name]).toEqual([413, 'TooLarge'])
})
