import { ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'
import { linkTo } from '../../runtime/navigation.ts'
import { toJson } from '../../runtime/record.ts'
import { client } from '../client.ts'
import type { RequestKind } from './kinds.ts'
import { keepRemark } from './remark.ts'
import { SolicitacaoDetalhe } from './screens.ts'

/** Where a request shows as it stands: in the detail that all share, or in its kind's own. */
export const detailAt = (kind: RequestKind | null | undefined, code: number) =>
  kind?.detail
    ? `/mirtal/${kind.detail}${code}`
    : linkTo(SolicitacaoDetalhe, { NumeroRequerimento: String(code) })

/** Ends whatever wizard was open on this device. */
export function leaveWizards() {
  client.JsonRequerimento = client.JsonAfastamentos = client.JsonPreparacao = ''
}

/** For the way into the wizard. A prepared request goes there whole. */
export function handOver(item: ListaRequerimentoRestDTOItemRec, observacao = '') {
  leaveWizards()
  keepRemark(item.CodigoRequerimento, observacao)
  if (item.Estado === 'EM_PREPARACAO') client.JsonPreparacao = toJson(ListaRequerimentoRestDTOItemRec, item)
}
