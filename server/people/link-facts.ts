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

const changedOf = ({ registration }: Link): Partial<LinkFacts> => changes.of(registration)[0] ?? {}
// Whoever reads a link reads what was granted: payslips, attendance and team show the same as the registration.
for (const link of people.flatMap(({ links }) => links)) {
  const { since, unit } = link
  Object.defineProperties(link, {
    since: { get: () => changedOf(link).since ?? since },
    unit: { get: () => units.find(({ code }) => code === changedOf(link).unit) ?? unit },
  })
}

/** Entry date, unit and manager of a link, as they stand now. */
export const linkFactsOf = (link: Link): LinkFacts => ({
  since: link.since,
  unit: link.unit.code,
  manager: changedOf(link).manager ?? headOf(link.unit, link.registration),
})
export function changeLink({ registration }: Link, facts: Partial<LinkFacts>) {
  const before = changes.of(registration)[0]
  if (before) changes.change(registration, { ...before, ...facts })
  else changes.add(registration, facts)
}
