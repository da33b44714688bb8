import type { PeriodoPedidoRec, PeriodoSubstituicaoRec } from './records.ts'

export const OUTRO = 'Outro motivo'

type Dias = Pick<PeriodoSubstituicaoRec, 'DataInicio' | 'DataFim'>
/** Days in two periods would be paid twice. */
export const overlap = (one: Dias, other: Dias) =>
  Boolean(one.DataInicio && other.DataInicio) &&
  one.DataInicio <= other.DataFim &&
  other.DataInicio <= one.DataFim

/** The days for which somebody can be paid: since they serve, once they are over, and not in another request. */
export interface Limites {
  PrimeiroDia: string
  UltimoDia: string
  PeriodosPedidos: readonly PeriodoPedidoRec[]
}

/** What is wrong with the days of one of the periods, or nothing. */
export function erroDoPeriodo(periodos: readonly Dias[], at: number, { PeriodosPedidos }: Limites) {
  const periodo = periodos[at]!
  if (!periodo.DataInicio || !periodo.DataFim) return ''
  if (periodo.DataFim < periodo.DataInicio) return 'O último dia não pode ser anterior ao primeiro.'
  const other = periodos.slice(0, at).findIndex(each => overlap(periodo, each))
  if (other >= 0) return `Há dias que já estão no período ${other + 1}.`
  const pedido = PeriodosPedidos.find(each => overlap(periodo, each))
  return pedido ? `Há dias que já estão na solicitação nº ${pedido.CodigoRequerimento}.` : ''
}

const isWholePeriod = ({ DataInicio, DataFim, Motivo, OutroMotivo }: PeriodoSubstituicaoRec) =>
  Boolean(DataInicio && DataFim && Motivo && (Motivo !== OUTRO || OutroMotivo.trim()))

/** Whether the periods can be filed as they stand. */
export const arePaidOnce = (periodos: readonly PeriodoSubstituicaoRec[], limites: Limites) =>
  periodos.length > 0 &&
  periodos.every(
    (periodo, at) =>
      isWholePeriod(periodo) &&
      periodo.DataInicio >= limites.PrimeiroDia &&
      periodo.DataFim <= limites.UltimoDia &&
      !erroDoPeriodo(periodos, at, limites),
  )
