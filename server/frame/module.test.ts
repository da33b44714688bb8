import { expect, test } from 'vitest'
import { DateTimeNow, Decrypt, Encrypt } from '../../src/app/module.ts'
import { moduleAction, screen } from '../../src/runtime/contract.ts'
import { people } from '../people/people.ts'
import { app } from '../runtime/answer.ts'
import { startSession } from '../runtime/sessions.ts'
import './module.ts'

const [marina, joao] = people.map(person => startSession(person).token)
const Tela = screen('Atestados.AtestadosMenu', {})
async function post(operation: { address: string }, inputs: object, token = marina) {
  const headers = { authorization: `Bearer ${token}` }
  const reply = await app.request(`/${operation.address}`, {
    method: 'POST',
    headers,
    body: JSON.stringify({ inputs }),
  })
  return { status: reply.status, ...(await reply.json()) }
}

test('what is closed for a person opens for them alone', async () => {
  const { outputs } = await post(Tela.uses(Encrypt), { Dado: 'ção 42' })
  const inputs = { DadosCriptografado: outputs.DadoCriptografado }
  expect((await post(Tela.uses(Decrypt), inputs)).outputs.Dado).toBe('ção 42')
  expect(await post(Tela.uses(Decrypt), inputs, joao)).toMatchObject({ status: 500 })
})

test('a shared action answers at every address, and only to somebody signed in', async () => {
  for (const operation of [moduleAction('DateTimeNow', {}, {}), Tela.uses(DateTimeNow)]) {
    expect((await post(operation, {})).outputs.CurrentDateTime).toMatch(/^\d{4}-\d\d-\d\dT/)
    expect(await post(operation, {}, 'nobody')).toMatchObject({ status: 401, name: 'NotRegistered' })
  }
})
