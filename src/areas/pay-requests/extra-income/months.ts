import { atStart, isoMonth } from '../../../app/text/formats.ts'

export const meses = Array.from({ length: 12 }, (_, month) =>
  atStart(new Date(2027, month, 1).toLocaleDateString('pt-BR', { month: 'long' })),
)

/** This year and the four before it, the newest first. */
export const anosAte = (hoje: string) =>
  Array.from({ length: 5 }, (_, before) => String(Number(hoje.slice(0, 4)) - before))

/** Nobody has received anything in a month to come. */
export const jaComecou = (mes: string, ano: string, hoje: string) =>
  isoMonth(Number(ano), meses.indexOf(mes) + 1) <= hoje.slice(0, 7)

/** The month that ended last: in January, the last one of the year before. */
export function mesAnterior(hoje: string) {
  const [ano, mes] = hoje.split('-').map(Number) as [number, number]
  return { mes: meses[(mes + 10) % 12]!, ano: String(mes === 1 ? ano - 1 : ano) }
}
