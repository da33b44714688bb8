import { Binary, Bool, exact, LongInteger, record, Text, type Value } from '../../runtime/record.ts'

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
export { AnexoItemRec as DocumentoRec }
/** The two that prove a relocation, under the codes of their types. */
export const DocumentoDocumentoRecord = exact({ compCORES: AnexoItemRec, compPTNOM: AnexoItemRec })

/** A file picked on the device. Its extension comes without the dot. */
export const AnexoRec = exact({ Arquivo: Binary, filename: Text, extensao: Text })
export type AnexoRec = Value<typeof AnexoRec>

/** A document that the document store has of somebody, in a list from which they may take it again. */
export const AnexoExistenteRec = exact({
  CodigoDocumento: Text,
  Nome: Text,
  DataCriacao: Text,
  Selecionado: Bool,
})
/** A document as the document store's search finds it. */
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

// The same in other services.
export const ArquivoRec = record({ File: Binary })
export const Arquivo2Rec = record({ Nome: Text, MimeType: Text, Conteudo: Text, ClassName: Text })
export const Image_jpegRec = record({ File: Text, ContentType: Text, Type: Text })
/** One published version of a PDF. */
export const PdfItemRec = record({
  DataPublicacao: Text,
  Id: LongInteger,
  NumeroVersao: Text,
  Situacao: Text,
})

// One of the pictures that become a PDF.
export const BinaryListRec = exact({ BinaryImage: Binary })
export const Base64ListRec = exact({ Base64Image: Text })
