import type { Link } from '../../../people/people.ts'
import { inDays, isDue } from '../../../runtime/clock.ts'
import { collection, type Kept } from '../../../runtime/store.ts'
import { thisMonth } from '../months.ts'

/** A leader's request for more time to approve the sheets of a unit. */
export interface Extension {
  date: string
  reason: string
  unit: string
  asked: string
  /** Set once it is decided. */
  granted?: boolean
}
/** By the leader's registration. */
const extensions = collection<Extension>('dilação de prazo')
export const askForTime = ({ registration }: Link, extension: Extension) =>
  extensions.add(registration, extension)

/** The longest that an approval may wait. */
export const MOST_DAYS = 60
function decided(registration: string, extension: Kept<Extension>) {
  if (extension.granted !== undefined || !isDue(extension.asked)) return extension
  return extensions.change(registration, { ...extension, granted: extension.date <= inDays(MOST_DAYS) })
}
export const extensionsOf = ({ registration }: Link) =>
  extensions.of(registration).map(extension => decided(registration, extension))

/** Until when a leader is to approve the sheets of the last month that is over. */
export function deadlineOf(leader: Link) {
  const usual = `${thisMonth()}-10`
  const later = extensionsOf(leader).flatMap(({ date, granted }) => (granted ? date : []))
  return [usual, ...later].sort().at(-1)!
}
