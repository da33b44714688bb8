import type { DocumentType, RequestKind } from '../filing/kinds.ts'

const placeOf = ({ lugar, NomeDocumento }: { lugar?: string } & DocumentType) => lugar ?? NomeDocumento

/** The places for the documents of a kind of request, each with all types that may stand there. */
export function placesOf({ documents = [] }: Pick<RequestKind, 'documents'> = {}) {
  return [...new Set(documents.map(placeOf))].map(nome => {
    const tipos = documents.filter(document => placeOf(document) === nome)
    return { nome, tipos, opcional: tipos.some(({ opcional }) => opcional) }
  })
}
