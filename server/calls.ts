import { expect } from 'vitest'
import { LoginMirtalV2 } from '../src/app/session/contract.ts'
import type { Inputs, Operation, Outputs } from '../src/runtime/contract.ts'
import { byName } from './people/people.ts'
import { app } from './runtime/answer.ts'
import './session/answers.ts'

/** The sample person whose name begins so. */
export const person = (name: string) => byName(name)!
/** Calls an operation as the app does, under the link that was chosen or another one. */
export async function post<O extends Operation>(
  operation: O,
  inputs: Partial<Inputs<O>> = {},
  headers: Record<string, string> = {},
  UserGrMatricula?: string,
) {
  const body = JSON.stringify({
    inputs: operation.inputs.write(operation.inputs(inputs)),
    variables: { UserGrMatricula },
  })
  const reply = await app.request(`/${operation.address}`, { method: 'POST', headers, body })
  const json = await reply.json()
  return {
    status: reply.status,
    name: json.name,
    outputs: operation.outputs.read(json.outputs) as Outputs<O>,
  }
}
/** What the identity platform sends somebody back with after a sign-in. */
export async function codeFor(name: string) {
  const body = new URLSearchParams({ cpf: person(name).cpf, redirect_uri: '/mirtal/Login', state: 'abc123' })
  const reply = await app.request('/pravex/authorize', { method: 'POST', body })
  const back = new URL(reply.headers.get('location')!, 'http://localhost')
  expect(back.searchParams.get('state')).toBe('abc123')
  return back.searchParams.get('code')!
}
/** The headers of a device on which this person has signed in. */
export async function signIn(name: string, installation = name) {
  const { outputs } = await post(
    LoginMirtalV2,
    { Code: await codeFor(name) },
    { 'x-installation': installation },
  )
  return { authorization: `Bearer ${outputs.Retorno.TokenJWT}`, 'x-installation': installation }
}
