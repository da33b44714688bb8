import type { Row } from '../../../app/filing/rows.ts'

/** A period of substitution; its dates are ISO text, or empty while they lack. */
export type Periodo = Row<'DataInicio' | 'DataFim' | 'Motivo' | 'OutroMotivo'>
export const novoPeriodo = (): Periodo => ({ DataInicio: '', DataFim: '', Motivo: '', OutroMotivo: '' })

export const OUTRO = 'Outro motivo'

type Dias = Pick<Periodo, 'DataInicio' | 'DataFim'>
/** Days in two periods would be paid twice. */
export const overlap = (one: Dias, other: Dias) =>
  Boolean(one.DataInicio && other.DataInicio) &&
  one.DataInicio <= other.DataFim &&
  other.DataInicio <= one.DataFim

/** What is wrong with the days of one of the periods, or nothing. */
export function erroDoPeriodo(periodos: readonly Dias[], at: number) {
  const periodo = periodos[at]!
  if (!periodo.DataInicio || !periodo.DataFim) return ''
  if (periodo.DataFim < periodo.DataInicio) return 'O último dia não pode ser anterior ao primeiro.'
  const other = periodos.slice(0, at).findIndex(each => overlap(periodo, each))
  return other < 0 ? '' : `Há dias que já estão no período ${other + 1}.`
}

export const isWholePeriod = ({ DataInicio, DataFim, Motivo, OutroMotivo }: Periodo) =>
  Boolean(DataInicio && DataFim && Motivo && (Motivo !== OUTRO || OutroMotivo.trim()))

/** The days for which somebody can be paid: since they serve, and once they are over. */
export interface Limites {
  PrimeiroDia: string
  UltimoDia: string
}

/** Whether the periods can be filed as they stand. */
export const arePaidOnce = (periodos: readonly Periodo[], { PrimeiroDia, UltimoDia }: Limites) =>
  periodos.length > 0 &&
  periodos.every(
    (periodo, at) =>
      isWholePeriod(periodo) &&
      periodo.DataInicio >= PrimeiroDia &&
      periodo.DataFim <= UltimoDia &&
      !erroDoPeriodo(periodos, at),
  )
