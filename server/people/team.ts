import { EQUIPE } from '../../src/app/team/contract.ts'
import { endOfMonth } from '../../src/app/text/days.ts'
import { refuse } from '../runtime/answer.ts'
import { today } from '../runtime/clock.ts'
import { everybody } from './colleagues.ts'
import { underLink } from './inbox.ts'
import { lastDayOf } from './last-day.ts'
import { unitOn } from './link-facts.ts'
import { type Link, type Person, people, type Unit, units } from './people.ts'

export const unitsBelow = ({ code }: Unit) => units.filter(({ parent }) => parent === code)
export const withThoseBelow = (unit: Unit): Unit[] => [unit, ...unitsBelow(unit).flatMap(withThoseBelow)]
/** The units that a link heads, with all those below them. */
export const unitsLedBy = (link: Link | undefined) => [...new Set(link?.heads.flatMap(withThoseBelow))]

/**
 * A day, or the first and the last of several: the present one where nothing else is asked. Over several days somebody
 * belongs where they worked on the last of their own, so that each has one leader.
 */
export type When = readonly [first?: string, last?: string]
export const inMonth = (month: string) => [`${month}-01`, endOfMonth(month)] as const

/** Where somebody worked then; nowhere once they have left or died, and before they began. */
export function unitIn(link: Link, ...[first = today(), last = first]: When) {
  if (!['Ativo', 'Estagiário'].includes(link.status)) return
  const [day] = [last, lastDayOf(link) || last].sort() as [string]
  return day >= first && day >= link.since ? unitOn(link, day) : undefined
}

interface Member {
  person: Person
  link: Link
}
/** Whether somebody whom this person leads there worked in one of these units then. Nobody leads themselves. */
export function belongs({ person, link }: Member, units: Unit[], leader: Person, ...when: When) {
  const unit = person.cpf === leader.cpf ? undefined : unitIn(link, ...when)
  return unit !== undefined && units.includes(unit)
}
const membersOf = (units: Unit[], leader: Person, ...when: When) =>
  everybody
    .flatMap(person => person.links.map(link => ({ person, link })))
    .filter(member => belongs(member, units, leader, ...when))

/** Whom a person leads under the link in use, or led then. */
export const teamOf = ({ person, link }: { person: Person; link: Link | undefined }, ...when: When) =>
  membersOf(unitsLedBy(link), person, ...when)

/** Named as the unit in view, it brings everybody whom the person leads: for what is counted over all of them. */
export const EVERY_UNIT = '*'

interface Looking {
  person: Person
  link: Link | undefined
  /** The client variables that came with a load. */
  variables: Record<string, unknown>
}
/**
 * The unit that a leader looks at, with whom they lead there, or led then. The app names it, and says whether those below it
 * count; where it names none, it is their own unit, or else the first that they head.
 */
export function inView({ person, link, variables }: Looking, ...when: When) {
  const led = unitsLedBy(link)
  const { CodUorgLider = '' } = variables
  const asked = led.find(({ code }) => code === CodUorgLider)
  // Another team would stand under the name of this one.
  if (!asked && CodUorgLider && CodUorgLider !== EVERY_UNIT) refuse('Você não chefia esta unidade.')
  const unit = asked ?? led.find(unit => unit === link?.unit && link.heads.includes(unit)) ?? link?.heads[0]
  const one = unit ? (variables.OcultarUorgsFilhas === true ? [unit] : withThoseBelow(unit)) : []
  const shown = CodUorgLider === EVERY_UNIT ? led : one
  return { unit, shown, team: membersOf(shown, person, ...when) }
}

/** Who of those who can sign in lead this link, or led it then. */
export function leadersOf(link: Link, ...when: When) {
  const unit = unitIn(link, ...when)
  return unit
    ? people.filter(({ links }) => !links.includes(link) && links.some(own => unitsLedBy(own).includes(unit)))
    : []
}
/** A leader's screen for a message about somebody whom they lead, or led then: it opens with that team in view. */
export function inTeamOf(leader: Person, link: Link, screen: string, ...when: When) {
  const unit = unitIn(link, ...when)!
  const heads = (head: Unit) => withThoseBelow(head).includes(unit)
  const own = leader.links.find(own => own.heads.some(heads))!
  return underLink(
    own,
    `${screen}${screen.includes('?') ? '&' : '?'}${EQUIPE}=${own.heads.find(heads)!.code}`,
  )
}
/** Whether somebody does: what the link asks for then waits for them. */
export const isLed = (link: Link, ...when: When) => leadersOf(link, ...when).length > 0
