import { formatMonth } from '../../../app/text/formats.ts'
import { mesEm } from './rules.ts'

/** An entry keeps its months as two numbers each; a field has them as one text. */
type Ponta = 'Inicio' | 'Fim'
type Periodo = Record<`${'Mes' | 'Ano'}${Ponta}`, number>

export const mesDe = (entrada: Periodo, ponta: Ponta) => mesEm(entrada[`Ano${ponta}`], entrada[`Mes${ponta}`])
export function mudarMes(entrada: Periodo, ponta: Ponta, mes: string) {
  const [ano = 0, numero = 0] = mes.split('-').map(Number)
  Object.assign(entrada, { [`Ano${ponta}`]: ano, [`Mes${ponta}`]: numero })
}

/** "março de 2019 a junho de 2021", or "desde março de 2019" while it lasts. */
export const emMeses = (inicio: string, fim: string) =>
  fim ? `${formatMonth(inicio)} a ${formatMonth(fim)}` : `desde ${formatMonth(inicio)}`
