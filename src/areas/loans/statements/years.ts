import { atStart, formatShortMonth } from '../../../app/text/formats.ts'
import type { ParcelaItemRec } from '../records.ts'

/** The instalments in the order given, year by year: a contract of six years is too long to scroll. */
export function porAno(parcelas: ParcelaItemRec[]) {
  const anos = new Map<string, ParcelaItemRec[]>()
  for (const parcela of parcelas) {
    // It stands wherever the server writes it: "2027/02", "02/2027".
    const [ano = ''] = /\d{4}/.exec(parcela.Mes) ?? []
    anos.set(ano, [...(anos.get(ano) ?? []), parcela])
  }
  return [...anos].map(([ano, parcelas]) => ({ ano, parcelas }))
}

/** "2027/02" as people read it; a month in other words stays as the server writes it. */
export const nomeDoMes = (Mes: string) =>
  /^\d{4}\/\d{2}$/.test(Mes) ? atStart(formatShortMonth(Mes.replace('/', '-'))) : Mes
