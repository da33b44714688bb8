import { monthOf } from '../../people/pay-months.ts'
import type { Link } from '../../people/people.ts'
import { approvedOf } from '../vacation/years.ts'
import { payslips } from './closed.ts'
import { ALLOWANCE, COMPULSORY, type Line, line, OCCASIONAL } from './lines.ts'
import { cents } from './taxes.ts'

type Earlier = { Ano: number; Mes: number; Rendimentos: Line[] }[]
const begunBy = (link: Link, month: number) => approvedOf(link).filter(({ start }) => monthOf(start) <= month)

/** What is paid ahead is taken back in equal parts. */
const ahead = (name: string, amount: number, times: number): Line => ({
  ...line(name, cents(amount / times) * times, ALLOWANCE),
  times,
})

const soldIn = (year: number) => `Abono pecuniário de ${year}`
/** Whether somebody has been paid for the days that they sold of a year: they can't take them any more. */
export const isSoldPaid = ({ registration }: Link, year: number) =>
  payslips.of(registration).some(({ Rendimentos }) => Rendimentos.some(({ Nome }) => Nome === soldIn(year)))

/**
 * What comes with the payslip of the month in which a vacation begins, or with the next one where that had closed before the
 * approval: each time a third of the pay. By the earlier payslips nothing is paid twice, however often the vacation moves.
 */
export function vacationPay(link: Link, month: number, pay: number, earlier: Earlier) {
  const begun = begunBy(link, month)
  const recent = begun.filter(({ start }) => monthOf(start) >= month - 1)
  const timesPaid = (name: string) =>
    earlier.filter(({ Rendimentos }) => Rendimentos.some(({ Nome }) => Nome === name)).length
  const lines: Line[] = []
  for (const year of new Set(recent.map(({ Ano }) => Ano))) {
    const ofYear = begun.filter(({ Ano }) => Ano === year)
    const third = `Adicional de férias de ${year}`
    if (!timesPaid(third)) lines.push(line(third, pay / 3, OCCASIONAL))
    const sold = soldIn(year)
    if (ofYear.some(({ AbonoPecuniario }) => AbonoPecuniario) && !timesPaid(sold))
      lines.push(line(sold, pay / 3, ALLOWANCE))
    // Each instalment may ask for one.
    const advance = `Adiantamento de férias de ${year}`
    const next = ofYear.filter(({ AdiantamentoSalarial }) => AdiantamentoSalarial)[timesPaid(advance)]
    if (next) lines.push(ahead(advance, pay / 3, next.QtdeParcelasDesconto))
  }
  return lines
}

/** What a month takes back of what was paid ahead. */
export const takenBack = (month: number, earlier: Earlier) =>
  earlier.flatMap(({ Ano, Mes, Rendimentos }) =>
    Rendimentos.flatMap(({ Nome, Valor, times = 0 }) => {
      const part = month - (Ano * 12 + Mes - 1)
      return part <= times ? [line(`${Nome} (${part}/${times})`, Valor / times, COMPULSORY)] : []
    }),
  )

/** Whether a vacation that has begun this year brings half of the thirteenth salary, which others get in June. */
export const bringsHalfOf13th = (link: Link, month: number) =>
  begunBy(link, month).some(
    ({ start, Adiantamento13 }) =>
      Adiantamento13 && Math.floor(monthOf(start) / 12) === Math.floor(month / 12),
  )
