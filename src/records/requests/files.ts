import { Binary, exact, LongInteger, record, Text, type Value } from '../../runtime/record.ts'

/** One attachment of a request. Without `CodigoDocumentoAnexo` it is a place that still waits for its document. */
export const AnexoItemRec = record({
  CodigoRequerimento: LongInteger,
  CodigoTemplateGed: Text,
  CodigoDocumentoAnexo: Text,
  /** The file's name, where the server tells it. */
  NomeDocumento: Text,
  /** Who has brought it: "GST" is the managing unit, and nothing the person. */
  TpResponsavel: Text,
})
export type AnexoItemRec = Value<typeof AnexoItemRec>

/** A file picked on the device. Its extension comes without the dot. */
export const AnexoRec = exact({ Arquivo: Binary, filename: Text, extensao: Text })
export type AnexoRec = Value<typeof AnexoRec>

/** The same document as the document store's search finds it. */
export const PostPesquisarAssociadosResponseRec = record({
  CodigoDocumento: Text,
  Nome: Text,
  DataCriacao: Text,
})
export type PostPesquisarAssociadosResponseRec = Value<typeof PostPesquisarAssociadosResponseRec>

export const ExcluirAnexoRec = record({
  CodigoRequerimento: Text,
  CodigoAnexo: Text,
  SistemaOrigem: Text,
  VinculoLogado: Text,
  VinculoTerceiro: Text,
})
export type ExcluirAnexoRec = Value<typeof ExcluirAnexoRec>

export const AnexoAtestadoClassificacaoItemRec = record({ codigo: Text, descricao: Text })
export type AnexoAtestadoClassificacaoItemRec = Value<typeof AnexoAtestadoClassificacaoItemRec>

export const QrCodeRec = record({ Base64: Text, DataGeracao: Text })
export type QrCodeRec = Value<typeof QrCodeRec>

/** A file with its name, as uploads and downloads carry it. */
export const TextBinaryData1Record = exact({ FileName: Text, FileContent: Binary })
