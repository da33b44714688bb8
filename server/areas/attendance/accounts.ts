import { timePadding } from '../../../src/areas/attendance/hours.ts'
import type { Link } from '../../people/people.ts'
import { accountTypes, enablingOf } from './account-types.ts'
import type { Reckoned } from './days.ts'
import { monthOf } from './months.ts'
import { BANK, kindOf } from './occurrence-kinds.ts'

export interface Movement {
  date: string
  description: string
  minutes: number
}
interface Account {
  /** The type of an account that a leader opens and closes. */
  type?: number
  name: string
  movements: Movement[]
}
/** The hour-bank accounts, each with all that has moved it: they hold nothing of their own. */
export const accountsOf = (link: Link, days: Reckoned[]): Account[] => [
  {
    name: 'Saldo de horas',
    movements: days
      .filter(({ balance }) => balance)
      .map(({ date, balance }) => ({
        date,
        description: balance > 0 ? 'Horas além da jornada' : 'Horas que faltaram',
        minutes: balance,
      })),
  },
  ...accountTypes
    .map(({ Id, Nome }) => ({ type: Id, name: Nome, movements: movementsOf(Id, days) }))
    // What has been used is still to be paid back once the account is closed.
    .filter(({ type, movements }) => type === BANK || movements.length || enablingOf(link, type)?.Habilitada),
]
const movementsOf = (account: number, days: Reckoned[]): Movement[] =>
  days.flatMap(({ date, occurrences }) =>
    occurrences.flatMap(({ kind, minutes }) => {
      const found = kindOf(kind)!
      if (found.effect === 'excuse' || found.account !== account) return []
      return { date, description: found.Nome, minutes: found.effect === 'use' ? -minutes : minutes }
    }),
  )

export const total = (movements: Movement[]) => movements.reduce((sum, { minutes }) => sum + minutes, 0)

/** An account in one month, or up to now; amounts are texts, as all screens show them. */
export function summaryOf(movements: Movement[], month: string) {
  const own = movements.filter(({ date }) => monthOf(date) === month)
  const before = total(movements.filter(({ date }) => monthOf(date) < month))
  return {
    before: timePadding(before),
    credits: timePadding(total(own.filter(({ minutes }) => minutes > 0))),
    debits: timePadding(total(own.filter(({ minutes }) => minutes < 0))),
    after: timePadding(before + total(own)),
  }
}

/** What is left of each amount once later ones of the other sign have used it up, the oldest first. */
export function restsOf(amounts: number[]) {
  const rests = [...amounts]
  for (let at = 0; at < rests.length; at++)
    for (let old = 0; old < at && rests[at]; old++) {
      if (rests[old]! * rests[at]! >= 0) continue
      const used = Math.min(Math.abs(rests[old]!), Math.abs(rests[at]!)) * Math.sign(rests[old]!)
      rests[old]! -= used
      rests[at]! += used
    }
  return rests
}
