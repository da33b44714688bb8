import { client } from '../app/client.ts'
import { kinds } from '../app/requests/kinds.ts'
import { ListaRequerimentoRestDTOItemRec } from '../records/requests/filed.ts'
import { toJson } from '../runtime/record.ts'

/** Where a request that waits for the person is filled in; nothing when it doesn't wait, or is filed elsewhere. */
export function wizardOf({ Estado, CodigoTemplateGed, CodigoRequerimento }: ListaRequerimentoRestDTOItemRec) {
  const kind = kinds[CodigoTemplateGed]
  if (!kind || !['RASCUNHO', 'EM_PREPARACAO', 'DEVOLVIDO'].includes(Estado)) return
  const address = Estado === 'DEVOLVIDO' ? (kind.correct ?? kind.resume) : kind.resume
  return `/mirtal/${address}${CodigoRequerimento}`
}

/** A prepared request goes to its wizard whole. */
export function handOver(item: ListaRequerimentoRestDTOItemRec) {
  if (item.Estado === 'EM_PREPARACAO') client.JsonPreparacao = toJson(ListaRequerimentoRestDTOItemRec, item)
}
