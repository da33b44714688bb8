import { atStart, formatShortMonth } from '../../../app/text/formats.ts'
import type { ParcelaItemRec } from '../records.ts'

/** The instalments in the order given, year by year: a contract of six years is too long to scroll. */
export function porAno(parcelas: ParcelaItemRec[]) {
  const anos: { ano: string; parcelas: ParcelaItemRec[] }[] = []
  for (const parcela of parcelas) {
    const ano = parcela.Mes.slice(0, 4)
    if (anos.at(-1)?.ano !== ano) anos.push({ ano, parcelas: [] })
    anos.at(-1)!.parcelas.push(parcela)
  }
  return anos
}

/** "2027/02" as people read it; a month in other words stays as the server writes it. */
export const nomeDoMes = (Mes: string) =>
  /^\d{4}\/\d{2}$/.test(Mes) ? atStart(formatShortMonth(Mes.replace('/', '-'))) : Mes
