import { list, record, type Value } from '../../runtime/record.ts'
import { ListaMetadadoRestDTOItemRec } from './request.ts'

// Document types, and the metadata that their documents carry.

export const DocumentoMetaDadoRestDTORec = record({ ListaMetadadoRestDTO: list(ListaMetadadoRestDTOItemRec) })
export type DocumentoMetaDadoRestDTORec = Value<typeof DocumentoMetaDadoRestDTORec>
