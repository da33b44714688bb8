/*
 * Posts operations as signed-in sample people and checks what comes back about devices, sessions
 * and facial recognition. The tests share one planting of the seeds, done before the first of
 * them. `picture` builds the images that the face cases send.
 */
import { deflateSync } from 'node:zlib'
import { expect, test } from 'vitest'
import { type FacePurpose, ValidarBiometriaFacial } from '../../../src/app/face/contract.ts'
import * as devices from '../../../src/areas/security/devices/contract.ts'
import * as support from '../../../src/areas/security/devices/support-contract.ts'
import { codeFor, person, post, signIn } from '../../calls.ts'
import { isFaceApproved, spendFace } from '../../people/face.ts'
import { plantSeeds } from '../../runtime/store.ts'
import './devices.ts'
import './samples.ts'

// Importing samples.ts hands its phones to `seed`, so planting has to follow the imports and
// precede the tests.
plantSeeds()

test('a sign-in, or somebody who knows no device by heart, authorises nothing', async () => {
  const marina = await signIn('Marina', 'secret-browser')
  const { outputs } = await post(devices.ConfirmarDispositivoWeb, { Code: await codeFor('Marina') }, marina)
  expect(outputs).toMatchObject({
    Sucesso: false,
    MensagemErro: expect.stringContaining('não foi confirmada'),
  })

  const lists = [
    await post(devices.CarregaDadosDispositivos, {}, marina),
    await post(devices.Biometrias, {}, marina),
  ]
  expect(JSON.stringify(lists)).toContain('Acme A1')
  // Neither the name given to the browser at sign-in nor the `sample-` UUIDs of the planted phones
  // may appear in the answers.
  expect(JSON.stringify(lists)).not.toMatch(/secret-browser|sample-/)
})

test('nobody revokes what is bound to the account of another', async () => {
  const [marina, paulo] = [await signIn('Marina'), await signIn('Paulo')]
  const sessions = async () => (await post(devices.CarregaDadosDispositivos, {}, marina)).outputs
  const { SessaAtivaLista } = await sessions()
  expect(SessaAtivaLista).toHaveLength(2)
  // Paulo sends the very list that Marina received, so the entries are real and only the account
  // differs.
  await post(devices.DeslogarDispositivos, { SessaAtivaLista }, paulo)
  await post(support.LimparTabelaAutorizacaoDispositoTEMP, {}, marina)
  expect((await sessions()).SessaAtivaLista).toHaveLength(2)
  expect((await post(support.DispositivosAutorizadosFetch, {}, paulo)).outputs.Sucesso).toBe(true)
  expect((await post(support.DispositivosAutorizadosFetch, {}, marina)).outputs.Sucesso).toBe(false)
})

/** A PNG's head and as much content as a picture packs into. */
function picture(content: Uint8Array) {
  // A signature of 8 bytes and a header chunk of 25 make 33. Width and height stand at offsets 16
  // and 20; what isn't written stays zero.
  const head = Buffer.alloc(33)
  Buffer.from('89504e470d0a1a0a', 'hex').copy(head)
  head.writeUInt32BE(100, 16)
  head.writeUInt32BE(100, 20)
  return Buffer.concat([head, deflateSync(content)]).toString('base64')
}
/**
 * Random bytes hardly compress, so this stays near 10,000 bytes, while as many zeros shrink to a
 * few dozen.
 */
const face = picture(crypto.getRandomValues(new Uint8Array(10_000)))

test.each([
  ['a face', 'Paulo', 'CERTIFICADO_DIGITAL', face, true],
  ['a covered camera', 'Paulo', 'CERTIFICADO_DIGITAL', picture(new Uint8Array(10_000)), false],
  ['no picture at all', 'Paulo', 'CERTIFICADO_DIGITAL', 'AAAA', false],
  ['a blocked face', 'Sérgio', 'CERTIFICADO_DIGITAL', face, false],
])('%s is approved or not, for its own purpose and once', async (_, name, purpose, Imagem, approved) => {
  const BiometriaFaceRest = { Imagem, MimeType: 'image/png' }
  await post(ValidarBiometriaFacial, { Finalidade: purpose, BiometriaFaceRest }, await signIn(name))
  const counts = (purpose: string) => isFaceApproved(person(name), purpose as FacePurpose)
  expect([counts(purpose), counts('PROVA_DE_VIDA')]).toEqual([approved, false])
  if (approved) spendFace(person(name), purpose as FacePurpose)
  // An approved face was spent just above, so this is its second use; the others fail at their
  // first.
  expect(() => spendFace(person(name), purpose as FacePurpose)).toThrow('Faça o reconhecimento facial')
})
