import { collection } from '../runtime/store.ts'
import { type Link, people, type Unit, units } from './people.ts'

/** What a granted correction says of a link in place of what it began with. */
interface LinkFacts {
  /** The day of entry. */
  since: string
  /** The code of the unit in which one works. */
  unit: string
  /** The registration under which somebody leads one. */
  manager: string
}
const changes = collection<Partial<LinkFacts>>('vinculo-corrigido')

const headOf = (unit: Unit | undefined, self: string): string => {
  if (!unit) return ''
  const head = people.flatMap(({ links }) => links).find(({ heads }) => heads.includes(unit))
  if (head && head.registration !== self) return head.registration
  return headOf(
    units.find(({ code }) => code === unit.parent),
    self,
  )
}

/** Entry date, unit and manager of a link, as they stand now. */
export function linkFactsOf(link: Link): LinkFacts {
  const { id: _, ...changed } = changes.of(link.registration)[0] ?? { id: 0 }
  return {
    since: link.since,
    unit: link.unit.code,
    manager: headOf(link.unit, link.registration),
    ...changed,
  }
}
export function changeLink({ registration }: Link, facts: Partial<LinkFacts>) {
  const before = changes.of(registration)[0]
  if (before) changes.change(registration, { ...before, ...facts })
  else changes.add(registration, facts)
}
