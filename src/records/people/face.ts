import { Binary, Bool, record, Text, type Value } from '../../runtime/record.ts'

/** The photo of a face on its way to the server. */
export const BiometriaFaceRestRec = record({ Imagem: Binary, MimeType: Text })
export type BiometriaFaceRestRec = Value<typeof BiometriaFaceRestRec>

/** What the server made of it. */
export const PostBiometriaFaceRestResponseRec = record({ Status: Bool, Mensagem: Text })
export type PostBiometriaFaceRestResponseRec = Value<typeof PostBiometriaFaceRestResponseRec>

/** Whether there is a picture with which a face can be compared, where it comes from, and whether it may be. */
export const PossuiImagemcadastradaRestRec = record(
  { Origem: Text, Biometria_bloqueada: Bool, Possui_biometria: Bool },
  { Biometria_bloqueada: 'biometria_bloqueada', Possui_biometria: 'possui_biometria' },
)
export type PossuiImagemcadastradaRestRec = Value<typeof PossuiImagemcadastradaRestRec>
