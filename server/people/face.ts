import {
  ConsultarBiometriaFacial,
  type FacePurpose,
  GetMessageTypes,
  purposes,
  ValidarBiometriaFacial,
} from '../../src/app/face/contract.ts'
import { answer, answerAnyone, app, type Caller, page, refuse } from '../runtime/answer.ts'
import { now } from '../runtime/clock.ts'
import { collection, seed } from '../runtime/store.ts'
import { byName, type Person } from './people.ts'

const blocked = collection('face-blocked')
export const isFaceBlocked = ({ cpf }: Person) => blocked.of(cpf).length > 0
seed('face-blocked', () => void blocked.add(byName('Sérgio')!.cpf, {}))
/** Of whom there is no picture with which a photo could be compared. */
const unknown = collection('face-unknown')
const isFaceUnknown = ({ cpf }: Person) => unknown.of(cpf).length > 0

const DAY = 24 * 60 * 60_000
/** Faces that were recognised and have confirmed nothing yet. */
const approvals = collection<{ purpose: FacePurpose; until: number }>('face-approval')
const approvalsFor = ({ cpf }: Person, purpose: FacePurpose) =>
  approvals.of(cpf).filter(approval => approval.purpose === purpose && approval.until > now().getTime())

/** Whether a recognised face waits to be used for this. */
export const isFaceApproved = (person: Person, purpose: FacePurpose) =>
  !isFaceBlocked(person) && approvalsFor(person, purpose).length > 0

/** Uses up the approval for this purpose, and refuses whoever has none. */
export function spendFace(person: Person, purpose: FacePurpose) {
  if (!isFaceApproved(person, purpose)) refuse('Faça o reconhecimento facial para continuar.')
  for (const { id } of approvalsFor(person, purpose)) approvals.delete(id)
}

const effects = new Map<FacePurpose, (caller: Caller) => void>()
/** What a recognised face brings about at once. Such an approval is used up by it. */
export const onceRecognised = (purpose: FacePurpose, effect: (caller: Caller) => void) =>
  effects.set(purpose, effect)

answer(ConsultarBiometriaFacial, (_, { person }) => ({
  PossuiImagemcadastradaRest: {
    Origem: 'Documento de identificação',
    Biometria_bloqueada: isFaceBlocked(person),
    Possui_biometria: !isFaceUnknown(person),
  },
}))

const PNG = Buffer.from('89504e470d0a1a0a', 'hex')
/** Nobody compares faces here. But a picture that is all of one colour has none, and packs into next to nothing. */
function showsSomething(photo: Buffer) {
  if (!photo.subarray(0, 8).equals(PNG) || photo.length < 33) return false
  const pixels = photo.readUInt32BE(16) * photo.readUInt32BE(20)
  return photo.length > pixels / 20
}

answer(ValidarBiometriaFacial, ({ Finalidade, BiometriaFaceRest }, caller) => {
  const purpose =
    purposes.find(purpose => purpose === Finalidade) ?? refuse('Não sabemos para que é esta foto.')
  const { person } = caller
  const say = (Status: boolean, Mensagem: string) => ({ PostBiometriaFaceRestResponse: { Status, Mensagem } })
  if (isFaceBlocked(person)) return say(false, 'O seu reconhecimento facial está bloqueado.')
  if (isFaceUnknown(person)) return say(false, 'Não temos uma foto sua para comparar.')
  if (!showsSomething(Buffer.from(BiometriaFaceRest.Imagem, 'base64')))
    return say(false, 'O rosto não aparece bem. Procure um lugar mais claro e tente de novo.')
  const effect = effects.get(purpose)
  if (effect) effect(caller)
  else approvals.add(person.cpf, { purpose, until: now().getTime() + DAY })
  return say(true, 'O seu rosto foi reconhecido.')
})

const messages: [id: string, label: string, speech: string][] = [
  ['SEM_ROSTO', 'Encaixe o rosto no contorno', 'Encaixe o rosto no contorno.'],
  ['ESCURO', 'Procure um lugar mais claro', 'Está escuro. Procure um lugar mais claro.'],
  ['APROXIMAR', 'Chegue mais perto', 'Chegue um pouco mais perto.'],
  ['AFASTAR', 'Afaste um pouco', 'Afaste um pouco o dispositivo.'],
  ['CENTRALIZAR', 'Centralize o rosto', 'Ponha o rosto no centro do contorno.'],
  ['PARADO', 'Isso! Não se mexa', 'Isso! Não se mexa.'],
]
answerAnyone(GetMessageTypes, inputs =>
  page(
    messages.map(([Id, Label, Speech], at) => ({
      MessageType: { Id, Label, Is_Active: true, Order: at + 1, Speech },
    })),
    inputs,
  ),
)

/** `{ name, state: 'blocked' | 'unknown' | '' }` says whether somebody's face can be recognised. */
app.post('/local/face', async context => {
  const { name, state } = await context.req.json()
  const { cpf } = byName(name)!
  for (const [each, own] of Object.entries({ blocked, unknown })) {
    for (const { id } of own.of(cpf)) own.delete(id)
    if (each === state) own.add(cpf, {})
  }
  return context.json({})
})
