import { LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

// What the document store says of values, links, documents and signatures.

export const ValoresMetadadoItemRec = record({
  CodigoMetadado: Text,
  ValoresMetadado: list(Text),
  ClassName: Text,
})
export type ValoresMetadadoItemRec = Value<typeof ValoresMetadadoItemRec>

/** One value that a metadata code accepts. */
export const PesquisarDominioMetadadosRec = record({ Nome: Text, Nota: Text })
export type PesquisarDominioMetadadosRec = Value<typeof PesquisarDominioMetadadosRec>

export const PessoaDocumentoMetadadoDTORec = record({
  id: LongInteger,
  tipoMetadado: Text,
  valor: Text,
  idAuxiliar: Text,
})
export type PessoaDocumentoMetadadoDTORec = Value<typeof PessoaDocumentoMetadadoDTORec>

export const VinculoItemGedRec = record({
  CodigoOrgao: Text,
  Matricula: Text,
  Cpf: LongInteger,
  ClassName: Text,
})
export type VinculoItemGedRec = Value<typeof VinculoItemGedRec>

export const DocumentosGeradoItemRec = record({ Id: LongInteger, Tipo: Text, Numero: Text, Assinantes: Text })
export type DocumentosGeradoItemRec = Value<typeof DocumentosGeradoItemRec>

export const AssinaturaItemRec = record({
  ClassName: Text,
  Data: Text,
  NiAssinante: Text,
  NomeAssinante: Text,
  Tipo: Text,
})
export type AssinaturaItemRec = Value<typeof AssinaturaItemRec>

/** A file handed to the signing service, and where that sends the user. */
export const MetadadosAssinaturaRec = record({
  nome: Text,
  size: LongInteger,
  checksum: Text,
  codigo: Text,
  redirecturl: Text,
})
export type MetadadosAssinaturaRec = Value<typeof MetadadosAssinaturaRec>

export {
  Passed as PutDocumentoGedRestRequestRec,
  Passed as PutDocumentoGedRestResponseRec,
} from '../../runtime/record.ts'
export { MetadadosAssinaturaRec as MetadadosAssinatura2Rec }
