import { Binary, Bool, exact, LongInteger, Passed, record, Text, type Value } from '../../runtime/record.ts'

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

/** A document that the document store holds for the user, offered for reuse. */
export const AnexoExistenteRec = exact({
  CodigoDocumento: Text,
  Nome: Text,
  DataCriacao: Text,
  Selecionado: Bool,
})
export type AnexoExistenteRec = Value<typeof AnexoExistenteRec>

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

export const ArquivoRec = record({ File: Binary })
export type ArquivoRec = Value<typeof ArquivoRec>

export const Arquivo2Rec = record({ Nome: Text, MimeType: Text, Conteudo: Text, ClassName: Text })
export type Arquivo2Rec = Value<typeof Arquivo2Rec>

export const QrCodeRec = record({ Base64: Text, DataGeracao: Text })
export type QrCodeRec = Value<typeof QrCodeRec>

/** One published version of a PDF. */
export const PdfItemRec = record({
  DataPublicacao: Text,
  Id: LongInteger,
  NumeroVersao: Text,
  Situacao: Text,
})
export type PdfItemRec = Value<typeof PdfItemRec>

// One image on its way to a PDF.
export const BinaryListRec = exact({ BinaryImage: Binary })
export type BinaryListRec = Value<typeof BinaryListRec>
export const Base64ListRec = exact({ Base64Image: Text })
export type Base64ListRec = Value<typeof Base64ListRec>

/** The two documents that prove a relocation, under their types' codes; `DocumentoRec` each. */
export const DocumentoDocumentoRecord = exact({ compCORES: Passed, compPTNOM: Passed })

export { Passed as DocumentoRec, Passed as ParametrosArquivoRec } from '../../runtime/record.ts'
