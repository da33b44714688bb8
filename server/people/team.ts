import { type Link, type Person, people, type Unit, units } from './people.ts'

/** The units that a link heads, with all those below them. */
export function unitsLedBy(link: Link | undefined): Unit[] {
  const below = (unit: Unit): Unit[] => [
    unit,
    ...units.filter(({ parent }) => parent === unit.code).flatMap(below),
  ]
  return [...new Set(link?.heads.flatMap(below))]
}

/** Whom a person leads under the link in use: whoever works in those units, and never the person. */
export function teamOf({ person, link }: { person: Person; link: Link | undefined }) {
  const led = unitsLedBy(link)
  return people
    .filter(({ cpf }) => cpf !== person.cpf)
    .flatMap(person => person.links.map(link => ({ person, link })))
    .filter(({ link }) => led.includes(link.unit) && ['Ativo', 'Estagiário'].includes(link.status))
}

/** Whether some person here leads this link: what it asks for then waits for them. */
export const isLed = (link: Link) =>
  people.some(person =>
    person.links.some(own => teamOf({ person, link: own }).some(member => member.link === link)),
  )
