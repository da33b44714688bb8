import { record, Text, type Value } from '../../runtime/record.ts'

/** What a person says of themselves in the talent bank. */
export const BancoTalentosInfoProfissionalRestRec = record({
  TituloProfissional: Text,
  Linkedin: Text,
  BlogPessoal: Text,
})
export type BancoTalentosInfoProfissionalRestRec = Value<typeof BancoTalentosInfoProfissionalRestRec>
