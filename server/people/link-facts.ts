import { earliestOf, endOfMonth } from '../../src/app/text/days.ts'
import { inDays, today } from '../runtime/clock.ts'
import { collection } from '../runtime/store.ts'
import { dayOfStory, mondayOf } from './calendar.ts'
import { everybody } from './colleagues.ts'
import { lastDayOf } from './last-day.ts'
import { dateOf, lastClosed } from './pay-months.ts'
import { type Link, type Unit, units } from './people.ts'

/** What a granted correction says of a link in place of what it began with. */
interface LinkFacts {
  /** The day of entry. */
  since: string
  /** The code of the unit in which one works. */
  unit: string
  /** The registration under which somebody leads one. */
  manager: string
}
interface Changed extends Partial<LinkFacts> {
  /** The units that somebody has left since the story began, each with the last day there. */
  left?: { unit: string; last: string }[]
}
const changes = collection<Changed>('vinculo-corrigido')

const headOf = (unit: Unit | undefined, self: string): string => {
  if (!unit) return ''
  const head = everybody.flatMap(({ links }) => links).find(({ heads }) => heads.includes(unit))
  if (head && head.registration !== self) return head.registration
  return headOf(
    units.find(({ code }) => code === unit.parent),
    self,
  )
}

const changedOf = ({ registration }: Link): Changed => changes.of(registration)[0] ?? {}
const unitWith = (code: string | undefined) => units.find(unit => unit.code === code)
/** Nobody is an intern for more than two years: whoever is one began ten months before the story. */
const internSince = () => mondayOf(dayOfStory(-300))
// Whoever reads a link reads what was granted: payslips, attendance and team show the same as the registration.
for (const link of everybody.flatMap(({ links }) => links)) {
  const { since, unit, status } = link
  Object.defineProperties(link, {
    since: { get: () => changedOf(link).since ?? (status === 'Estagiário' ? internSince() : since) },
    unit: { get: () => unitWith(changedOf(link).unit) ?? unit },
  })
}
/** The unit to which a link belonged on a day. */
export const unitOn = (link: Link, day: string) =>
  unitWith(changedOf(link).left?.find(({ last }) => day <= last)?.unit) ?? link.unit

/** Entry date, unit and manager of a link, as they stand now. */
export const linkFactsOf = (link: Link): LinkFacts => ({
  since: link.since,
  unit: link.unit.code,
  manager: changedOf(link).manager ?? headOf(link.unit, link.registration),
})

/** The sample people retired long before the story begins. */
export const RETIRED = '2014-03-03'
/** The last day of service under a link: for whoever still serves, today. */
export function servedUntil(link: Link) {
  if (link.status === 'Aposentado') return '2014-03-02'
  if (link.status !== 'Desligado') return earliestOf(lastDayOf(link), today())
  // Who has left the service did so a while before the story begins, at the end of a month.
  return endOfMonth(dateOf(lastClosed(dayOfStory(0)) - 9))
}

export function changeLink(link: Link, facts: Partial<LinkFacts>) {
  const { registration, unit } = link
  const { left = [] } = changedOf(link)
  const moves = facts.unit !== undefined && facts.unit !== unit.code
  const changed = { ...facts, ...(moves && { left: [...left, { unit: unit.code, last: inDays(-1) }] }) }
  const before = changes.of(registration)[0]
  if (before) changes.change(registration, { ...before, ...changed })
  else changes.add(registration, changed)
}
