import { formatMonth, formatPeriod } from '../../../app/text/formats.ts'
import type { PeriodoPedidoRec } from '../records.ts'

/** Why a reimbursement can't be for this period beside those that stand; nothing when it can. No day is paid twice. */
export function objecaoAoPeriodo(
  { Id, DataInicio, DataTermino }: PeriodoPedidoRec,
  pedidos: PeriodoPedidoRec[],
) {
  if (DataTermino < DataInicio) return 'O fim do período vem antes do início.'
  const outro = pedidos.find(
    pedido => pedido.Id !== Id && pedido.DataInicio <= DataTermino && pedido.DataTermino >= DataInicio,
  )
  if (!outro) return
  const mes = formatMonth(outro.DataInicio > DataInicio ? outro.DataInicio : DataInicio)
  const dias = formatPeriod(outro.DataInicio, outro.DataTermino)
  return `O aluguel de ${mes} já está na solicitação nº ${outro.Id}, de ${dias}.`
}
