import { minutosDe, timePadding } from '../../../src/areas/attendance/hours.ts'
import type { Link } from '../../people/people.ts'
import { accountTypes, enablingOf, RECESS } from './account-types.ts'
import type { Reckoned } from './days.ts'
import { monthOf } from './months.ts'
import { kindOf } from './occurrence-kinds.ts'

export interface Movement {
  date: string
  description: string
  minutes: number
}
const BANK = { use: -1, save: 1, excuse: 0 }

interface Account {
  name: string
  movements: Movement[]
}

/** What a leader has opened beside the two that everybody has. */
function recessOf(link: Link): Account[] {
  const set = enablingOf(link, RECESS)
  if (!set?.Habilitada) return []
  const { Nome, DisponivelPara } = accountTypes.find(({ Id }) => Id === RECESS)!
  const minutes = minutosDe(DisponivelPara[0]!.SaldoInicial)!
  return [{ name: Nome, movements: [{ date: set.since, description: 'Saldo inicial', minutes }] }]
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
  {
    name: 'Banco de horas',
    movements: days.flatMap(({ date, occurrences }) =>
      occurrences
        .map(({ kind, minutes }) => ({
          date,
          description: kindOf(kind)!.Nome,
          minutes: minutes * BANK[kindOf(kind)!.effect],
        }))
        .filter(({ minutes }) => minutes),
    ),
  },
  ...recessOf(link),
]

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
