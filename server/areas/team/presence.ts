import { endOfMonth, monthsAfter } from '../../../src/app/text/days.ts'
import { isoMonth } from '../../../src/app/text/formats.ts'
import { TotalizadoresRestRec } from '../../../src/areas/team/records.ts'
import { type Away, daysAwayOf, VACATION } from '../../people/absences.ts'
import type { Link } from '../../people/people.ts'
import { inMonth } from '../../people/team.ts'
import { today } from '../../runtime/clock.ts'

/** Codes by which the app asks for part of a team. */
const AT_WORK = '1'
export const ON_VACATION = '2'
const AWAY = '3'

const overlaps = (first: string, last: string) => (away: Away) => away.start <= last && first <= away.end

/** Where somebody is between two days: in a month with a vacation in it they count there alone. */
export function presenceIn(away: Away[], first: string, last = first) {
  const found = absenceIn(away, first, last)
  if (!found) return AT_WORK
  return found.reason === VACATION ? ON_VACATION : AWAY
}
/** Why somebody counts as away between two days. */
export function absenceIn(away: Away[], first: string, last = first) {
  const found = away.filter(overlaps(first, last))
  return found.find(({ reason }) => reason === VACATION) ?? found[0]
}

type Period = readonly [first: string, last?: string]
/** The day or the month that a total is about. */
export function periodOf({ Dia, Mes, Ano }: { Dia: string; Mes: string; Ano: string }): Period {
  const month = isoMonth(Number(Ano), Number(Mes))
  return Dia ? [`${month}-${Dia.padStart(2, '0')}`] : inMonth(month)
}
/** This month and those that follow: who plans wants to know who will be away. */
export const comingMonths = () => Array.from({ length: 12 }, (_, at) => inMonth(monthsAfter(today(), at)))
export const daysOfMonth = () =>
  Array.from({ length: Number(endOfMonth(today()).slice(8)) }, (_, at) => String(at + 1))

/** A team with the days on which each is away; those that are `known` aren't looked up again. */
export const withAbsences = <M extends { link: Link }>(team: M[], known = new Map<Link, Away[]>()) =>
  team.map(member => {
    const away = known.get(member.link) ?? daysAwayOf(member.link)
    known.set(member.link, away)
    return { ...member, away }
  })

export function totalsOf(team: { away: Away[] }[], [first, last]: Period, Dia = '') {
  const codes = team.map(({ away }) => presenceIn(away, first, last))
  const count = (code: string) => codes.filter(other => other === code).length
  return TotalizadoresRestRec({
    Dia,
    MesAno: first.slice(5, 7) + first.slice(0, 4),
    QtdTotalServidores: team.length,
    QtdEmAtividade: count(AT_WORK),
    QtdEmFerias: count(ON_VACATION),
    QtdAfastados: count(AWAY),
  })
}
