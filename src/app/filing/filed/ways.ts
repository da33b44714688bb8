import type { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { detailAt } from '../hand-over.ts'
import { kindOf, loadKind, type RequestKind } from '../kinds.ts'
import { isAskedFor, isDraft } from './states.ts'

type Item = ListaRequerimentoRestDTOItemRec

/**
 * Where a request that waits for the person is filled in; nothing when it doesn't wait, or is filed elsewhere. Whether it may
 * be changed can also be said apart from its state.
 */
export const wizardOf = (item: Item, editavel?: boolean) =>
  wizardAt(kindOf(item.CodigoTemplateGed), item, editavel)
function wizardAt(
  kind: RequestKind | null | undefined,
  item: Item,
  editavel = isDraft(item) || isAskedFor(item),
) {
  if (!kind || !editavel) return
  const { Estado, CodigoRequerimento } = item
  const own = { DEVOLVIDO: kind.correct, EM_PREPARACAO: kind.prepared }[Estado]
  return `/mirtal/${own ?? kind.resume}${CodigoRequerimento}`
}

/** Where a request shows as it stands. */
export const detailOf = ({ CodigoTemplateGed, CodigoRequerimento }: Item) =>
  detailAt(kindOf(CodigoTemplateGed), CodigoRequerimento)

/** Where a tap on a request leads: on with it, or to its detail. */
export async function wayOn(item: Item) {
  const kind = await loadKind(item.CodigoTemplateGed)
  return wizardAt(kind, item) ?? detailAt(kind, item.CodigoRequerimento)
}
