import { daysBetween, inYears } from '../../app/text/days.ts'
import { formatDate } from '../../app/text/formats.ts'
import type { LicencaPedidaRec } from './records.ts'

/** The first and the last day that a field takes, and whether it has one of them. */
export interface Limites {
  min: string
  max: string
}
export const isEntre = (data: string, { min, max }: Limites) => data !== '' && min <= data && data <= max

/** A stay in hospital begins at most a year before the birth, and ends on the last day that can be known. */
export const limitesDaInternacao = (nascimento: string, ultimo: string): Limites => ({
  min: nascimento && inYears(nascimento, -1),
  max: ultimo,
})

/** How many days there are from one to the other, both counted; 0 while one lacks or comes too late. */
export const daysFrom = (first: string, last: string) =>
  first && last && first <= last ? daysBetween(first, last) + 1 : 0

/** Says so where another leave has some of these days. */
export function erroDeRepetida(pedidas: LicencaPedidaRec[], inicio: string, fim = inicio) {
  const pedida = pedidas.find(({ DataInicio, DataFim }) => inicio && DataInicio <= fim && inicio <= DataFim)
  if (!pedida) return ''
  return pedida.CodigoRequerimento
    ? `Você já pediu licença para estes dias: solicitação nº ${pedida.CodigoRequerimento}.`
    : diasOcupados(pedida)
}
export const diasOcupados = ({ Motivo, DataInicio, DataFim }: Omit<LicencaPedidaRec, 'CodigoRequerimento'>) =>
  `De ${formatDate(DataInicio)} a ${formatDate(DataFim)} você já tem “${Motivo}”. Confira os dias.`

/** What is wrong with the days of a stay in hospital, or nothing. It may have begun before the birth or the adoption. */
export function erroDaInternacao(nascimento: string, inicio: string, fim: string, isAdocao = false) {
  if (!fim) return ''
  if (fim < inicio) return 'O último dia não pode ser anterior ao primeiro.'
  if (fim >= nascimento) return ''
  return `O último dia não pode ser anterior ${isAdocao ? 'à adoção ou guarda' : 'ao nascimento'}.`
}
