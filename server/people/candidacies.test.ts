import { expect, test } from 'vitest'
import { CriarCurriculo } from '../../src/app/onboarding/contract.ts'
import { moduleAction } from '../../src/runtime/contract.ts'
import '../areas/onboarding/samples.ts'
import { person, post, signIn } from '../calls.ts'
import { INGRESSO, requestsOf } from '../filing/store.ts'
import { plantSeeds } from '../runtime/store.ts'
import { acceptProfileTerm, candidacyOf, requestingBodyOf } from './candidacies.ts'
import './curricula.ts'

plantSeeds()
const request = requestsOf(person('Camila')).find(({ kind }) => kind === INGRESSO)!.id

test('only the person themself learns which agency asks for them', () => {
  expect(requestingBodyOf(person('Camila'), String(request))).toMatchObject({ Codigo: '17000', Sigla: 'MAP' })
  expect(() => requestingBodyOf(person('Marina'), request)).toThrow('não encontrada')
})

test('the first acceptance of the profile’s terms counts', () => {
  acceptProfileTerm(person('Camila'), request)
  const { profileTerm } = candidacyOf(person('Camila'), request)
  expect(profileTerm).toBeTruthy()
  acceptProfileTerm(person('Camila'), request)
  expect(candidacyOf(person('Camila'), request).profileTerm).toBe(profileTerm)
})

test('whoever has a curriculum gets that one', async () => {
  const operation = moduleAction('CriarCurriculo', CriarCurriculo.inputs, CriarCurriculo.outputs)
  const create = async (name: string) => (await post(operation, {}, await signIn(name))).outputs
  const first = await create('Camila')
  expect(first).toMatchObject({ isSucesso: true })
  expect(await create('Camila')).toEqual(first)
  expect((await create('João')).idCurriculo).not.toBe(first.idCurriculo)
})
