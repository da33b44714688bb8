import { getValorItem } from '../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'
import type { DocumentType, RequestKind } from '../filing/kinds.ts'

type Kind = Pick<RequestKind, 'documents'>

/** The documents that a request takes, as it is filled in. */
export const documentsOf = ({ documents = [] }: Kind = {}, metadados: ListaMetadadoRestDTOItemRec[] = []) =>
  documents.filter(({ se }) => !se || se(codigo => getValorItem(metadados, codigo)))

const placeOf = ({ lugar, NomeDocumento }: { lugar?: string } & DocumentType) => lugar ?? NomeDocumento

/** Their places, each with all types that may stand there. */
export function placesOf(kind?: Kind, metadados?: ListaMetadadoRestDTOItemRec[]) {
  const documents = documentsOf(kind, metadados)
  return [...new Set(documents.map(placeOf))].map(nome => {
    const tipos = documents.filter(document => placeOf(document) === nome)
    return {
      nome,
      tipos,
      opcional: tipos.some(({ opcional }) => opcional),
      ate: tipos.find(({ ate }) => ate)?.ate,
    }
  })
}
