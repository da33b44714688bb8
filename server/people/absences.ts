import { daysAfter, earliestOf } from '../../src/app/text/days.ts'
import { diasOcupados } from '../../src/areas/leave/days.ts'
import { refuse } from '../runtime/answer.ts'
import { today } from '../runtime/clock.ts'
import { collection, seed } from '../runtime/store.ts'
import { dayOfStory, eventsOf, type Period, when } from './calendar.ts'
import { colleagues, ownerOf } from './colleagues.ts'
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
/** The last of so many days. */
export const lastOf = (start: string, days: number) => daysAfter(start, days - 1)

/** Why somebody is not at work; the first and the last day. */
export interface Away extends Period {
  reason: string
}
/** The reason of whoever is on vacation. */
export const VACATION = 'Férias'
const reasons: ((link: Link) => Away[])[] = []
/** Whoever grants days off tells them here. */
export const countAsAway = (days: (link: Link) => Away[]) => reasons.push(days)
const grantedTo = (link: Link) => reasons.flatMap(days => days(link))
export function daysAwayOf(link: Link) {
  const known = grantedTo(link)
  const isKnown = ({ start }: Away) => known.some(other => other.start <= start && start <= other.end)
  return [...known, ...unexplained(link).filter(away => !isKnown(away))]
}
/** Before the story begins somebody may have stayed away for what nobody has granted yet, or asked for. */
function unexplained(link: Link): Away[] {
  const person = ownerOf(link.registration)
  if (person?.links[0] !== link) return []
  const yesterday = dayOfStory(-1)
  return eventsOf(person).map(({ start, end }) => ({
    start,
    end: earliestOf(end, yesterday),
    reason: 'Ausência a justificar',
  }))
}
/** What somebody has off already on one of these days. */
export const takenIn = (link: Link, { start, end }: Period, counts: (away: Away) => boolean = () => true) =>
  grantedTo(link).find(away => away.start <= end && start <= away.end && counts(away))
/** Days off as the app's records hold them. */
const asOcupado = ({ start: DataInicio, end: DataFim, reason: Motivo }: Away) => ({
  DataInicio,
  DataFim,
  Motivo,
})
/** All days that somebody has off, from today on. */
export const comingDaysOff = (link: Link) =>
  grantedTo(link)
    .filter(({ end }) => end >= today())
    .map(asOcupado)
/** What `takenIn` finds, as people read it. */
export function toldTaken(...asked: Parameters<typeof takenIn>) {
  const taken = takenIn(...asked)
  return taken && diasOcupados(asOcupado(taken))
}
/** Refuses such days: none is granted twice. Whatever takes whole days asks here, and `toldTaken` again as it is decided. */
export function refuseTaken(...asked: Parameters<typeof takenIn>) {
  const taken = toldTaken(...asked)
  if (taken) refuse(taken)
}
countAsAway(({ registration }) =>
  absences.of(registration).map(({ start, end, group }) => ({ start, end, reason: absenceGroups[group] })),
)

const asked = new Set<string>()
/** Kinds of request that stand among the absences while they are under analysis. */
export const countAsAbsences = (...kinds: string[]) => kinds.forEach(kind => void asked.add(kind))
export const asksForAbsence = ({ kind }: { kind: string }) => asked.has(kind)

seed('afastamentos', () => {
  const [marina, paulo, sergio] = ['Marina', 'Paulo', 'Sérgio'].map(name => byName(name)!.links) as Link[][]
  const add = (links: Link[], group: Absence['group'], { start, end }: Period) => {
    for (const { registration } of links) absences.add(registration, { group, start, end })
  }
  // Whoever is ill is so everywhere.
  add(marina!, 'SAUDE', when('Marina', 'sciatica'))
  add(marina!, 'SAUDE', when('Marina', 'brokenLeg'))
  add([marina![0]!], 'CONCESSAO', when('Marina', 'earlierDonation'))
  add([marina![0]!], 'CAPACITACAO', when('Marina', 'training'))
  add(sergio!, 'PARTICULAR', when('Sérgio', 'ownAffairs'))
  add(paulo!, 'SAUDE', when('Paulo', 'cold'))
  // Some colleagues are away as the story begins, each for a reason of their own.
  const groups = ['SAUDE', 'CAPACITACAO', 'CONCESSAO'] as const
  colleagues.forEach(({ links }, at) => {
    if (at % 9 === 4)
      add(links, groups[at % 3]!, { start: dayOfStory(-(at % 7)), end: dayOfStory(5 + (at % 40)) })
  })
})
