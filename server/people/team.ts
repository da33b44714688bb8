import { refuse } from '../runtime/answer.ts'
import { everybody } from './colleagues.ts'
import { hasLeft } from './internships.ts'
import { type Link, type Person, people, type Unit, units } from './people.ts'

export const unitsBelow = ({ code }: Unit) => units.filter(({ parent }) => parent === code)
export const withThoseBelow = (unit: Unit): Unit[] => [unit, ...unitsBelow(unit).flatMap(withThoseBelow)]
/** The units that a link heads, with all those below them. */
export const unitsLedBy = (link: Link | undefined) => [...new Set(link?.heads.flatMap(withThoseBelow))]

const works = (link: Link) => ['Ativo', 'Estagiário'].includes(link.status) && !hasLeft(link)

/** Whom a person leads under the link in use: whoever works in those units, and never the person. */
export function teamOf({ person, link }: { person: Person; link: Link | undefined }) {
  const led = unitsLedBy(link)
  return everybody
    .filter(({ cpf }) => cpf !== person.cpf)
    .flatMap(person => person.links.map(link => ({ person, link })))
    .filter(({ link }) => works(link) && led.includes(link.unit))
}

/** Named as the unit in view, it brings everybody whom the person leads: for what is counted over all of them. */
export const EVERY_UNIT = '*'

interface Looking {
  person: Person
  link: Link | undefined
  /** The client variables that came with a load. */
  variables: Record<string, unknown>
}
/**
 * The unit that a leader looks at, with whom they lead there. The app names it, and says whether those below it count;
 * where it names none, it is their own unit, or else the first that they head.
 */
export function inView({ person, link, variables }: Looking) {
  const led = unitsLedBy(link)
  const { CodUorgLider = '' } = variables
  const asked = led.find(({ code }) => code === CodUorgLider)
  // Another team would stand under the name of this one.
  if (!asked && CodUorgLider && CodUorgLider !== EVERY_UNIT) refuse('Você não chefia esta unidade.')
  const unit = asked ?? led.find(unit => unit === link?.unit && link.heads.includes(unit)) ?? link?.heads[0]
  const one = unit ? (variables.OcultarUorgsFilhas === true ? [unit] : withThoseBelow(unit)) : []
  const shown = CodUorgLider === EVERY_UNIT ? led : one
  return { unit, shown, team: teamOf({ person, link }).filter(({ link }) => shown.includes(link.unit)) }
}

/** Who of those who can sign in lead this link. */
export const leadersOf = (link: Link) =>
  works(link)
    ? people.filter(
        ({ links }) => !links.includes(link) && links.some(own => unitsLedBy(own).includes(link.unit)),
      )
    : []
/** Whether somebody does: what the link asks for then waits for them. */
export const isLed = (link: Link) => leadersOf(link).length > 0
