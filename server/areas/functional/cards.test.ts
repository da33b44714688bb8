import { expect, test } from 'vitest'
import * as cards from '../../../src/areas/functional/cards/contract.ts'
import { post, signIn } from '../../calls.ts'
import { app } from '../../runtime/answer.ts'
import { plantSeeds } from '../../runtime/store.ts'
import './cards.ts'

plantSeeds()
const authorise = (name: string) =>
  app.request('/local/device', { method: 'POST', body: JSON.stringify({ name, installation: name }) })

const common = [cards.GetDadosCarteira, cards.GetFotoCarteira, cards.GerarQrCode, cards.EnviarFotoCarteira]
const special = [cards.GetCarteiraEspecial, cards.GetFotoEspecial, cards.GetIconeCargo]
const reasonsFor = (
  operations: typeof special | typeof common,
  headers: Record<string, string>,
  link?: string,
) =>
  Promise.all(
    operations.map(async operation => {
      const { outputs } = await post(operation, {}, headers, link)
      return 'MensagemErro2' in outputs ? outputs.MensagemErro2 : outputs.MensagemErro
    }),
  )

test('no part of a card leaves the server for a device that is not authorised', async () => {
  const marina = await signIn('Marina')
  for (const reason of await reasonsFor([...common, ...special] as never, marina))
    expect(reason).toBe('Autorize este dispositivo para continuar.')
})

test('the special card is for its own link alone, also on an authorised device', async () => {
  const [marina, paulo] = [await signIn('Marina'), await signIn('Paulo')]
  await Promise.all(['Marina', 'Paulo'].map(authorise))
  const noRight = 'O cargo deste vínculo não tem direito à carteira especial.'
  expect(await reasonsFor(special, marina)).toEqual(['', '', ''])
  expect(await reasonsFor(special, marina, '262712098341')).toEqual([noRight, noRight, noRight])
  expect(await reasonsFor(special, paulo)).toEqual([noRight, noRight, noRight])
})
