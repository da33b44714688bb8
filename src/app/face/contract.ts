import {
  BiometriaFaceRestRec,
  PossuiImagemcadastradaRestRec,
  PostBiometriaFaceRestResponseRec,
} from '../../records/people/face.ts'
import { moduleAction, type Operation, reply, type Screen, screen } from '../../runtime/contract.ts'
import { Bool, exact, Integer, Text } from '../../runtime/record.ts'

/** What a recognised face confirms. Each approval counts for its own purpose, and once. */
export const purposes = ['CERTIFICADO_DIGITAL', 'ALTERACAO_EMAIL', 'PROVA_DE_VIDA'] as const
export type FacePurpose = (typeof purposes)[number]

/** The screens on which somebody has their face recognised. They share their inputs, which go from one to the next. */
export interface FaceFlow {
  purpose: FacePurpose
  title: string
  tips: Screen
  /** Lies over the camera preview of a phone that has one. */
  preview: Screen
  /** Shows the camera's picture in the page, everywhere else. */
  capture: Screen
  check: Screen
  /** Where the check's way back leads. */
  start: Screen
  /** Has the hints spoken from the start. */
  aloud?: boolean
  /** What else people can do whose face can't be recognised here; it gets the `Motivo`. */
  otherwise?: Screen
}
/** Why a face can't be recognised. */
export type Obstacle = 'BLOQUEADA' | 'SEM_FOTO' | 'SEM_CAMERA'

/** Whether the person's face can be recognised at all. */
export const ConsultarBiometriaFacial = moduleAction(
  'ConsultarBiometriaFacial',
  {},
  { PossuiImagemcadastradaRest: PossuiImagemcadastradaRestRec, ...reply },
)
/** Takes the photo of every flow. */
export const ValidarBiometriaFacial = moduleAction(
  'ValidarBiometriaFacial',
  { Finalidade: Text, BiometriaFaceRest: BiometriaFaceRestRec },
  { PostBiometriaFaceRestResponse: PostBiometriaFaceRestResponseRec, ...reply },
)

/** What the capture tells people while they find their place before the camera. */
export const MessageTypeRec = exact({
  Id: Text,
  Label: Text,
  Is_Active: Bool,
  Order: Integer,
  Speech: Text,
})
const messages = screen('Component.AutoFaceCapture', {}).dataSet(
  'GetMessageTypes',
  exact({ MessageType: MessageTypeRec }),
)
/** The capture is a module of its own, without client variables. */
export const GetMessageTypes: typeof messages = {
  ...(messages satisfies Operation),
  address: messages.address.replace('/mirtal/', '/AutoFaceCapture/'),
  loads: undefined,
}
