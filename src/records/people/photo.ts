import { Bool, LongInteger, record, Text, type Value } from '../../runtime/record.ts'

/** A picture's bytes, as Base64 text. */
export const PostFotoPerfilRestRec = record({ BytesImagem: Text, MimeType: Text })
export type PostFotoPerfilRestRec = Value<typeof PostFotoPerfilRestRec>

export const GetFotoPerfilRestRec = record({
  Cpf: LongInteger,
  /** In milliseconds since 1970. */
  DtAtualizacao: LongInteger,
  ...PostFotoPerfilRestRec.fields,
  /** Whoever has sent no photo has the default one. */
  Padrao: Bool,
})
export type GetFotoPerfilRestRec = Value<typeof GetFotoPerfilRestRec>
