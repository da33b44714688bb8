import { daysAfter, latestOf } from '../../../../src/app/text/days.ts'
import { type Link, type Unit, units } from '../../../people/people.ts'
import { withThoseBelow } from '../../../people/team.ts'
import { isDue } from '../../../runtime/clock.ts'
import { collection, type Kept } from '../../../runtime/store.ts'
import { monthOf, thisMonth } from '../months.ts'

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
  return extensions.change(registration, {
    ...extension,
    granted: extension.date <= daysAfter(extension.asked.slice(0, 10), MOST_DAYS),
  })
}
export const extensionsOf = ({ registration }: Link) =>
  extensions.of(registration).map(extension => decided(registration, extension))

/**
 * Until when a leader is to approve a unit's sheets of the last month that is over. More time holds for the unit for which it
 * was asked, with those below it, and for the month that was the last one then.
 */
export function deadlineOf(leader: Link, unit: Unit | undefined) {
  const later = extensionsOf(leader).filter(
    ({ granted, asked, unit: code }) =>
      granted &&
      monthOf(asked) === thisMonth() &&
      units.some(each => each.code === code && withThoseBelow(each).some(below => below === unit)),
  )
  return latestOf(`${thisMonth()}-10`, ...later.map(({ date }) => date))
}
