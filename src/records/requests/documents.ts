import { Bool, exact, Integer, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'
import { ListaMetadadoRestDTOItemRec, MetadadoValorRestDTOItemRec } from './request.ts'

// Document types, and the metadata that their documents carry.

export const DocumentoMetaDadoRestDTORec = record({ ListaMetadadoRestDTO: list(ListaMetadadoRestDTOItemRec) })
export type DocumentoMetaDadoRestDTORec = Value<typeof DocumentoMetaDadoRestDTORec>

/** What a document of one type is expected to say. */
export const ServicoConsultaMetadadosPorTipoDocumentoDTORec = record({
  DocumentoMetaDadoRestDTO: DocumentoMetaDadoRestDTORec,
})

/** What is expected under a metadata code. */
export const MetaDadoRec = record({
  Codigo: Text,
  Nome: Text,
  Obrigatorio: Bool,
  Ativo: Bool,
  Tipo: Text,
  ClassName: Text,
})
export const DocumentoMetaDadoItemRec = record({
  MetaDado: MetaDadoRec,
  Valores: list(MetadadoValorRestDTOItemRec),
  ClassName: Text,
})

/** A type that an attachment may have. */
export const TipoDocumentoAnexoRec = exact({
  TipoDocumento: Text,
  NomeDocumento: Text,
  DescricaoDocumento: Text,
  DocumentoMetadados: list(DocumentoMetaDadoItemRec),
})
export const TipoDocumentoListRec = exact({ TipoDocumento: list(TipoDocumentoAnexoRec) })
/** Types as a group that can be ticked or hidden. */
export const TipoDocumentoList2Rec = exact({
  TipoDocumento: list(TipoDocumentoAnexoRec),
  Selecionar: Bool,
  Ocultar: Bool,
})

// Each service names a type in its own way.

export const TipoDocumentoRec = record({ Nome: Text, Codigo: Text, ClassName: Text })
export const TipoDocumentoDominioRec = record({ codigo: Text, descricao: Text })
export const TipoDocumentosAnexoRec = record(
  { IdTipoDocumento: Integer, NomeTipoDocumento: Text },
  { IdTipoDocumento: 'id', NomeTipoDocumento: 'nome' },
)
export const RequerimentoTipoAnexoRec = record({ Minemonico: Text, Descricao: Text })
/** One that a certain request takes. */
export const ListaTipoAnexosRequerimentoItemRec = record({
  CodigoRequerimento: LongInteger,
  CodigoTemplateGed: Text,
})
