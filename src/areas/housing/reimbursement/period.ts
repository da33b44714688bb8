import { formatDate, formatMonth, inYears } from '../../../app/text/formats.ts'
import type { PeriodoPedidoRec } from '../records.ts'

/** The last day of the month in which this day lies. */
export const fimDoMes = (dia: string) => {
  const [ano, mes] = dia.split('-').map(Number)
  return new Date(Date.UTC(ano!, mes!, 0)).toISOString().slice(0, 10)
}

/**
 * This month's rent may be paid already, no later one is. Nobody is owed anything for longer than five years, nor for the time
 * before the month in which they got the benefit.
 */
export const limitesDoPeriodo = (hoje: string, concessao = '') => ({
  min: [inYears(hoje, -5), concessao && `${concessao.slice(0, 7)}-01`].sort().at(-1)!,
  max: fimDoMes(hoje),
})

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
  const dias = `${formatDate(outro.DataInicio)} a ${formatDate(outro.DataTermino)}`
  return `O aluguel de ${mes} já está na solicitação nº ${outro.Id}, de ${dias}.`
}
