import { everybody } from './colleagues.ts'
import { type Link, type Person, people, type Unit, units } from './people.ts'

/** The units that a link heads, with all those below them. */
export function unitsLedBy(link: Link | undefined): Unit[] {
  const below = (unit: Unit): Unit[] => [
    unit,
    ...units.filter(({ parent }) => parent === unit.code).flatMap(below),
  ]
  return [...new Set(link?.heads.flatMap(below))]
}

const works = ({ status }: Link) => ['Ativo', 'Estagiário'].includes(status)

/** Whom a person leads under the link in use: whoever works in those units, and never the person. */
export function teamOf({ person, link }: { person: Person; link: Link | undefined }) {
  const led = unitsLedBy(link)
  return everybody
    .filter(({ cpf }) => cpf !== person.cpf)
    .flatMap(person => person.links.map(link => ({ person, link })))
    .filter(({ link }) => works(link) && led.includes(link.unit))
}

/** Whether somebody who can sign in leads this link: what it asks for then waits for them. */
export function isLed(link: Link) {
  const { unit } = link
  return (
    works(link) &&
    people.some(({ links }) => !links.includes(link) && links.some(own => unitsLedBy(own).includes(unit)))
  )
}
