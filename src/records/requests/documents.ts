import { Bool, exact, Integer, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'
import { ListaMetadadoRestDTOItemRec, MetadadoValorRestDTOItemRec } from './request.ts'

// Document types, and the metadata that their documents carry.

/** What the document store expects under a metadata code. */
export const MetaDadoRec = record({
  Codigo: Text,
  Nome: Text,
  Obrigatorio: Bool,
  Ativo: Bool,
  Tipo: Text,
  ClassName: Text,
})
export type MetaDadoRec = Value<typeof MetaDadoRec>

export const DocumentoMetaDadoItemRec = record({
  MetaDado: MetaDadoRec,
  Valores: list(MetadadoValorRestDTOItemRec),
  ClassName: Text,
})
export type DocumentoMetaDadoItemRec = Value<typeof DocumentoMetaDadoItemRec>

export const DocumentoMetaDadoRestDTORec = record({ ListaMetadadoRestDTO: list(ListaMetadadoRestDTOItemRec) })
export type DocumentoMetaDadoRestDTORec = Value<typeof DocumentoMetaDadoRestDTORec>

/** A document type that an attachment may have. */
export const TipoDocumentoAnexoRec = exact({
  TipoDocumento: Text,
  NomeDocumento: Text,
  DescricaoDocumento: Text,
  DocumentoMetadados: list(DocumentoMetaDadoItemRec),
})
export type TipoDocumentoAnexoRec = Value<typeof TipoDocumentoAnexoRec>

export const TipoDocumentoListRec = exact({ TipoDocumento: list(TipoDocumentoAnexoRec) })
export type TipoDocumentoListRec = Value<typeof TipoDocumentoListRec>

export const TipoDocumentoList2Rec = exact({
  ...TipoDocumentoListRec.fields,
  Selecionar: Bool,
  Ocultar: Bool,
})
export type TipoDocumentoList2Rec = Value<typeof TipoDocumentoList2Rec>

export const TextTipoDocumentoListRecord = exact({
  mensagemValidacao: Text,
  tiposAnexo: TipoDocumentoListRec,
})
export const TextTipoDocumentoList1Record = exact({
  codigoDocumento: Text,
  tipoDocumento: TipoDocumentoListRec,
})

export const TipoDocumentosAnexoRec = record(
  { IdTipoDocumento: Integer, NomeTipoDocumento: Text },
  { IdTipoDocumento: 'id', NomeTipoDocumento: 'nome' },
)
export type TipoDocumentosAnexoRec = Value<typeof TipoDocumentosAnexoRec>

export const TipoDocumentoRec = record({ Nome: Text, Codigo: Text, ClassName: Text })
export type TipoDocumentoRec = Value<typeof TipoDocumentoRec>

export const TipoDocumentoDominioRec = record({ codigo: Text, descricao: Text })
export type TipoDocumentoDominioRec = Value<typeof TipoDocumentoDominioRec>

export const ListaTipoAnexosRequerimentoItemRec = record({
  CodigoRequerimento: LongInteger,
  CodigoTemplateGed: Text,
})
export type ListaTipoAnexosRequerimentoItemRec = Value<typeof ListaTipoAnexosRequerimentoItemRec>

export const RequerimentoTipoAnexoRec = record({ Minemonico: Text, Descricao: Text })
export type RequerimentoTipoAnexoRec = Value<typeof RequerimentoTipoAnexoRec>
