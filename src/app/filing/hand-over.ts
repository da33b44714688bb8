import { ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'
import { linkTo } from '../../runtime/navigation.ts'
import { toJson } from '../../runtime/record.ts'
import { client } from '../client.ts'
import { kinds } from './kinds.ts'
import { keepRemark } from './remark.ts'
import { SolicitacaoDetalhe } from './screens.ts'

/** Where a request that waits for the person is filled in; nothing when it doesn't wait, or is filed elsewhere. */
export function wizardOf({ Estado, CodigoTemplateGed, CodigoRequerimento }: ListaRequerimentoRestDTOItemRec) {
  const kind = kinds[CodigoTemplateGed]
  if (!kind || !['RASCUNHO', 'EM_PREPARACAO', 'DEVOLVIDO'].includes(Estado)) return
  const own = { DEVOLVIDO: kind.correct, EM_PREPARACAO: kind.prepared }[Estado]
  return `/mirtal/${own ?? kind.resume}${CodigoRequerimento}`
}

/** Where a request shows as it stands: in the detail that all share, or in its kind's own. */
export const detailOf = ({ CodigoTemplateGed, CodigoRequerimento }: ListaRequerimentoRestDTOItemRec) =>
  detailAt(CodigoTemplateGed, CodigoRequerimento)
export function detailAt(kind: string, code: number) {
  const own = kinds[kind]?.detail
  return own ? `/mirtal/${own}${code}` : linkTo(SolicitacaoDetalhe, { NumeroRequerimento: String(code) })
}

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
