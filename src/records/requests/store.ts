import { LongInteger, list, record, Text } from '../../runtime/record.ts'

// What the document store says of links, documents and signatures.

/** An employment link, whose agency and registration are texts here, and the CPF a number. */
export const VinculoItemGedRec = record({
  CodigoOrgao: Text,
  Matricula: Text,
  Cpf: LongInteger,
  ClassName: Text,
})
/** Where a document comes from. */
export const OrigemRec = record({ Nome: Text, Codigo: Text, ClassName: Text })

export const ValoresMetadadoItemRec = record({
  CodigoMetadado: Text,
  ValoresMetadado: list(Text),
  ClassName: Text,
})
/** One value that a metadata code accepts. */
export const PesquisarDominioMetadadosRec = record({ Nome: Text, Nota: Text })

export const DocumentosGeradoItemRec = record({ Id: LongInteger, Tipo: Text, Numero: Text, Assinantes: Text })
export const AssinaturaItemRec = record({
  ClassName: Text,
  Data: Text,
  NiAssinante: Text,
  NomeAssinante: Text,
  Tipo: Text,
})
/** A file handed to the signing service, and where that leads the person back. */
export const MetadadosAssinaturaRec = record({
  nome: Text,
  size: LongInteger,
  checksum: Text,
  codigo: Text,
  redirecturl: Text,
})
export { MetadadosAssinaturaRec as MetadadosAssinatura2Rec }
