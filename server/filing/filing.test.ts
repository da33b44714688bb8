import { createHash } from 'node:crypto'
import { expect, test } from 'vitest'
import * as actions from '../../src/app/filing/contract.ts'
import type { Inputs, Operation } from '../../src/runtime/contract.ts'
import { screen } from '../../src/runtime/contract.ts'
import { inbox } from '../people/inbox.ts'
import { people } from '../people/people.ts'
import { app } from '../runtime/answer.ts'
import { inDays, setToday, today } from '../runtime/clock.ts'
import { startSession } from '../runtime/sessions.ts'
import { collection } from '../runtime/store.ts'
import { addDocument } from './documents.ts'
import { addRequest, type Request, requestsOf, rulesFor, startOf } from './store.ts'
import './answers.ts'

const [marina, joao] = people as [(typeof people)[0], (typeof people)[0]]
const Tela = screen('Afastamentos.InformarAfastamentoP1', {})
async function post<O extends Operation>(operation: O, inputs: Inputs<O>, person = marina) {
  const reply = await app.request(`/${operation.address}`, {
    method: 'POST',
    headers: { authorization: `Bearer ${startSession(person).token}` },
    body: JSON.stringify({ inputs: operation.inputs.write(inputs) }),
  })
  return (await reply.json()).outputs
}
const request = (CodigoRequerimento: number, date: string, CodigoTemplateGed = 'LICAS') => ({
  TokenJWT: '',
  CodigosMantidos: [],
  Request: {
    requerimentoGravarRestDTO: {
      CodigoRequerimento,
      CodigoTemplateGed,
      CodigoContexto: 'REQ',
      MetadadoRestDTO: [
        {
          Codigo: 'LICASDT',
          MetadadoValorRestDTO: [{ Valor: date, ValorFiltro: '', ValorFiltro2: '', ClassName: '' }],
        },
      ],
    },
  },
})
const save = Tela.uses(actions.GravarRequerimento)
const send = Tela.uses(actions.EnviarRequerimento)
const PDF = Buffer.from('%PDF-1.7').toString('base64')
const attach = (CodigoRequerimento: number, Arquivo = PDF, person = marina) =>
  post(
    actions.AnexarDocumento,
    {
      TokenJWT: '',
      CodigoRequerimento,
      TipoDocumento: 'CECAS',
      Anexo: { Arquivo, filename: 'certidão.pdf', extensao: 'pdf' },
      CodigoDocumento: '',
    },
    person,
  )

test('a request is drafted, completed, filed once, decided and, when it came back, corrected', async () => {
  const { CodigoRequerimento: code } = await post(save, request(0, '01/02/2027'))

  expect(await post(send, request(code, '02/02/2027'))).toMatchObject({
    Sucesso: false,
    MensagemErro: 'Anexe o documento: Certidão de casamento.',
  })
  expect((await attach(code)).AnexosRequerimento).toHaveLength(1)
  expect(await post(send, request(code, '02/02/2027'))).toMatchObject({
    Sucesso: true,
    CodigoRequerimento: code,
  })
  expect(await post(save, request(code, '03/02/2027'))).toMatchObject({ Sucesso: false })
  expect(requestsOf(marina)).toMatchObject([{ id: code, state: 'EM_ANALISE' }])

  setToday(inDays(1))
  expect(requestsOf(marina)).toMatchObject([{ state: 'DEFERIDO', dispatches: [{}, {}] }])
  expect(inbox.of(marina.cpf).map(({ subject }) => subject)).toEqual([expect.stringMatching(/: deferido$/)])

  const { CodigoRequerimento: second } = await post(save, request(0, '05/02/2027'))
  await attach(second)
  await post(send, request(second, '05/02/2027'))
  setToday(inDays(1))
  expect(requestsOf(marina)[0]).toMatchObject({ id: second, state: 'DEVOLVIDO' })
  await post(send, request(second, '06/02/2027'))
  setToday(inDays(1))
  expect(requestsOf(marina)[0]).toMatchObject({ id: second, state: 'DEFERIDO' })
})

test('nobody reaches the requests and documents of another person', async () => {
  const { CodigoRequerimento: code } = await post(save, request(0, '07/02/2027'))
  const { CodigoDocumentoInserido } = await attach(code)
  const refused = { Sucesso: false }
  expect((await post(save, request(code, ''), joao)).CodigoRequerimento).not.toBe(code)
  expect(await attach(code, PDF, joao)).toMatchObject(refused)
  expect(
    await post(actions.GetDocumento, { TokenJWT: '', CodigoDocumento: CodigoDocumentoInserido }, joao),
  ).toMatchObject({ ...refused, Arquivo: '' })
  const Request = { CodigoRascunho: String(code), SistemaOrigem: '', VinculoLogado: '', VinculoTerceiro: '' }
  expect(await post(Tela.uses(actions.ExcluirRascunho), { TokenJWT: '', Request }, joao)).toMatchObject(
    refused,
  )
  expect(await post(Tela.uses(actions.ExcluirRascunho), { TokenJWT: '', Request })).toMatchObject({
    Sucesso: true,
  })
  // Its number never names another request: somebody may still hold it.
  expect((await post(save, request(0, '07/02/2027'))).CodigoRequerimento).toBeGreaterThan(code)
})

test('a file is what it is, whatever its name says', async () => {
  const { CodigoRequerimento: code } = await post(save, request(0, '08/02/2027'))
  const refused = (MensagemErro: string) => ({ Sucesso: false, MensagemErro })
  const attachBytes = (hex: string) => attach(code, Buffer.from(hex, 'hex').toString('base64'))
  const page = Buffer.from('<script>').toString('hex')
  expect(await attachBytes(page)).toMatchObject(refused('Envie um arquivo PDF ou JPG.'))
  // A PNG would be unpacked: small ones may be larger than the server's memory, and damaged ones never end.
  const png = '89504e470d0a1a0a0000000d49484452ffffffffffffffff0806000000'
  expect(await attachBytes(png)).toMatchObject(refused('Envie um arquivo PDF ou JPG.'))
  expect(await attachBytes('ffd8ffe00000')).toMatchObject(refused('Não foi possível ler a imagem.'))
  const pixel = 'ffd8ffc0000b080001000101011100ffd9'
  const { CodigoDocumentoInserido } = await attachBytes(pixel)
  const document = { TokenJWT: '', CodigoDocumento: CodigoDocumentoInserido }
  const { Arquivo, Nome } = await post(actions.GetDocumento, document)
  expect([Nome, atob(Arquivo).slice(0, 4)]).toEqual(['certidão.pdf', '%PDF'])
})

test('a file that is sent again is one document, and trying another reason detaches nothing', async () => {
  const { CodigoRequerimento: code } = await post(save, request(0, '09/02/2027'))
  const file = Buffer.from('%PDF-1.7 certidão').toString('base64')
  const first = await attach(code, file)
  expect(first.AnexoJaAssociado).toBe(false)
  // The reply got lost, and the person tries again.
  expect(await attach(code, file)).toEqual({ ...first, AnexoJaAssociado: true })

  const attached = () => requestsOf(marina).find(({ id }) => id === code)!.attachments
  await post(save, request(code, '10/02/2027'))
  expect(attached()).toHaveLength(1)
  await post(save, request(code, '10/02/2027', 'QXLIDOASAN'))
  expect(attached()).toHaveLength(1)
})

test('a document whose content never came gets it when the file is sent again', async () => {
  const file = Buffer.from('%PDF-1.7 interrompido')
  const hash = createHash('sha256').update(file).digest('base64url')
  const { id } = addDocument(marina.cpf, 'CECAS', 'certidão.pdf', today(), hash)
  const { CodigoRequerimento: code } = await post(save, request(0, '12/02/2027'))
  expect(await attach(code, file.toString('base64'))).toMatchObject({ CodigoDocumentoInserido: String(id) })
  const document = { TokenJWT: '', CodigoDocumento: String(id) }
  expect(atob((await post(actions.GetDocumento, document)).Arquivo)).toBe('%PDF-1.7 interrompido')
})

test.each([
  ['Sérgio', undefined, ['granted DEFERIDO', 'granted DEFERIDO', 'refused INDEFERIDO']],
  [
    'Paulo',
    'falta um dia',
    ['granted DEFERIDO', 'granted DEFERIDO_PARCIALMENTE falta um dia', 'refused INDEFERIDO'],
  ],
])('a grant in part says what it lacks, and a refusal is told apart: %s', async (name, rest, expected) => {
  const asking = people.find(person => person.name.startsWith(name))!
  const told: string[] = []
  const lacks = ({ dispatches }: Request) =>
    rest && dispatches.at(-1)!.TextoDespacho.includes(rest) ? ` ${rest}` : ''
  rulesFor(['LICAS'], {
    inPart: () => rest,
    granted: request => told.push(`granted ${request.state}${lacks(request)}`),
    refused: ({ state }) => told.push(`refused ${state}`),
  })
  for (const day of ['01', '02', '03', '04']) {
    const { CodigoRequerimento: code } = await post(save, request(0, `${day}/03/2027`), asking)
    await attach(code, PDF, asking)
    await post(send, request(code, `${day}/03/2027`), asking)
    setToday(inDays(1))
    requestsOf(asking)
  }
  expect(told).toEqual(expected)
})

test('a decision that breaks off half-way is taken once more, with its effect and its message', async () => {
  const asking = people.find(({ name }) => name.startsWith('Rafael'))!
  const effects = collection<object>('teste.efeito')
  let isInterrupted = true
  rulesFor(['LICAS'], {
    granted({ cpf }) {
      effects.add(cpf, {})
      if (isInterrupted) throw new Error('interrupted')
    },
  })
  const { CodigoRequerimento: code } = await post(save, request(0, '13/02/2027'), asking)
  await attach(code, PDF, asking)
  await post(send, request(code, '13/02/2027'), asking)
  const messages = inbox.of(asking.cpf).length
  const stands = () => [
    requestsOf(asking).find(({ id }) => id === code)!.state,
    inbox.of(asking.cpf).length - messages,
    effects.of(asking.cpf).length,
  ]
  setToday(inDays(1))
  expect(stands()).toEqual(['EM_ANALISE', 0, 0])
  isInterrupted = false
  for (const _ of ['decided', 'read again']) expect(stands()).toEqual(['DEFERIDO', 1, 1])
})

test('two requests begun alike are two', async () => {
  const begin = async () => (await post(save, request(0, '13/02/2027'))).CodigoRequerimento
  expect(await begin()).not.toBe(await begin())
})

test('what was deleted already is done, and what was given up says so to whoever sends it', async () => {
  const system = { SistemaOrigem: '', VinculoLogado: '', VinculoTerceiro: '' }
  const { CodigoRequerimento: draft } = await post(save, request(0, '14/02/2027'))
  const discard = () =>
    post(Tela.uses(actions.ExcluirRascunho), {
      TokenJWT: '',
      Request: { CodigoRascunho: String(draft), ...system },
    })
  for (const _ of ['lost', 'answered']) expect(await discard()).toMatchObject({ Sucesso: true })

  const file = async (date: string) => {
    const { CodigoRequerimento: code } = await post(save, request(0, date))
    await attach(code)
    await post(send, request(code, date))
    return code
  }
  const giveUp = (code: number) =>
    post(Tela.uses(actions.RejeitarRequerimento), {
      TokenJWT: '',
      Request: { CodigoRequerimento: String(code), MetadadoRestDTO: [] },
    })
  const code = await file('15/02/2027')
  expect(await giveUp(code)).toMatchObject({ Sucesso: true })
  for (const late of [giveUp(code), post(save, request(code, '15/02/2027')), post(send, request(code, ''))])
    expect(await late).toMatchObject({
      Sucesso: false,
      MensagemErro: expect.stringContaining('Você desistiu'),
    })
  const late = await file('16/02/2027')
  setToday(inDays(1))
  const { state } = requestsOf(marina).find(({ id }) => id === late)!
  expect(await giveUp(late)).toMatchObject({ Sucesso: state === 'DEVOLVIDO' })
})

test('only a kind that an area declares is taken', async () => {
  for (const kind of ['constructor', 'toString', 'ZZZ'])
    expect(await post(save, request(0, '11/02/2027', kind))).toMatchObject({
      Sucesso: false,
      MensagemErro: 'Este tipo de solicitação não está disponível.',
    })
})

test('what came back shows where its wizard begins, whatever was sent since', () => {
  const ask = (state: Request['state'], created: string) =>
    addRequest(joao, { kind: 'LICAS', state, created })
  const { id } = ask('DEVOLVIDO', '2026-01-05T09:00:00')
  for (let day = 10; day < 22; day++) ask('DEFERIDO', `2026-01-${day}T09:00:00`)
  const shown = startOf({ person: joao, link: joao.links[0]! }, ['LICAS'])
  expect(shown.map(({ CodigoRequerimento }) => CodigoRequerimento)).toContain(id)
})
