import { inDays, isoDate } from '../runtime/clock.ts'
import { collection, seed } from '../runtime/store.ts'
import { byName, type Link } from './people.ts'

export const absenceGroups = {
  SAUDE: 'Licença para tratamento de saúde',
  CONCESSAO: 'Ausências justificadas',
  FILHO: 'Licença por nascimento ou adoção',
  CAPACITACAO: 'Licença para capacitação',
  PARTICULAR: 'Licença para assuntos particulares',
}
/** An absence that the personnel system holds; its first and last day. */
export interface Absence {
  group: keyof typeof absenceGroups
  start: string
  end: string
  /** The request that was granted. */
  request?: number
}
/** By registration. */
export const absences = collection<Absence>('afastamento')
const DAY = 86_400_000
/** The last of so many days. */
export const lastOf = (start: string, days: number) =>
  isoDate(new Date(Date.parse(`${start}T12:00`) + (days - 1) * DAY))

/** Why somebody is not at work; the first and the last day. */
export interface Away {
  start: string
  end: string
  reason: string
}
const reasons: ((link: Link) => Away[])[] = []
/** Whoever grants days off tells them here. */
export const countAsAway = (days: (link: Link) => Away[]) => reasons.push(days)
export const daysAwayOf = (link: Link) => reasons.flatMap(days => days(link))
countAsAway(({ registration }) =>
  absences.of(registration).map(({ start, end, group }) => ({ start, end, reason: absenceGroups[group] })),
)

const asked = new Set<string>()
/** Kinds of request that stand among the absences while they are under analysis. */
export const countAsAbsences = (...kinds: string[]) => kinds.forEach(kind => void asked.add(kind))
export const asksForAbsence = ({ kind }: { kind: string }) => asked.has(kind)

seed('afastamentos', () => {
  const samples: [string, Absence['group'], number, number][] = [
    ['Marina', 'SAUDE', 95, 3],
    ['Marina', 'SAUDE', 410, 12],
    ['Marina', 'CONCESSAO', 131, 1],
    ['Marina', 'CAPACITACAO', 700, 30],
    ['Sérgio', 'PARTICULAR', 500, 60],
    ['Paulo', 'SAUDE', 40, 3],
  ]
  for (const [name, group, ago, days] of samples) {
    const person = byName(name)!
    absences.add(person.links[0]!.registration, { group, start: inDays(-ago), end: inDays(days - 1 - ago) })
  }
})
