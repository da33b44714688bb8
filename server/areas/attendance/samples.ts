import { minutosDe } from '../../../src/areas/attendance/hours.ts'
import { isWorkday } from '../../people/holidays.ts'
import { type Link, people } from '../../people/people.ts'
import { isLed } from '../../people/team.ts'
import { isoDateTime, now, today } from '../../runtime/clock.ts'
import { takes } from './account-types.ts'
import type { Day } from './days.ts'
import { daysIn, isFromBefore, monthOf } from './months.ts'
import { kindOf } from './occurrence-kinds.ts'
import { type Schedule, workingTimeOf } from './schedules.ts'

/**
 * What is out of the ordinary on the days of a month, by how many working days after the first of somebody's own. The calendar
 * numbers them: what somebody does on one day leaves the others as they are.
 */
interface Unusual {
  late?: number
  longer?: number
  /** What was informed for it, where the hour bank was open. */
  kind?: number
  /** The day on which the hours that it uses had been saved. */
  saved?: number
  /** The exit wasn't registered, and the leader adds it: only those among the people here have yet to do so. */
  open?: boolean
}
const UNUSUAL: Record<number, Unusual> = {
  0: { open: true },
  1: { longer: 150, kind: 7 },
  4: { late: 75 },
  6: { late: 60, kind: 6, saved: 1 },
}
/** A team doesn't forget its exits on one and the same day. */
const ownFirst = ({ registration }: Link) => Number(registration) % 7

const at = (minutes: number, seconds: number) =>
  [Math.floor(minutes / 60), minutes % 60, seconds].map(part => String(part).padStart(2, '0')).join(':')

type Sample = Pick<Day, 'events' | 'occurrences'>
/** A working day as it went by, the same whenever one asks; today up to now, and only for those who don't register it here. */
export function sampleOf(link: Link, date: string, schedule: Schedule): Sample {
  if (date < today()) return wholeDayOf(link, date, schedule)
  if (people.some(({ links }) => links.includes(link))) return { events: [], occurrences: [] }
  const time = isoDateTime(now()).slice(11)
  const events = wholeDayOf(link, date, schedule).events.filter(event => event.time <= time)
  return { events, occurrences: [] }
}
function wholeDayOf(link: Link, date: string, schedule: Schedule): Sample {
  const workdays = daysIn(monthOf(date)).filter(isWorkday)
  const own = workdays.indexOf(date) + 1 - ownFirst(link)
  const { late = 0, longer = 0, kind = 0, saved = own, open = false } = UNUSUAL[own] ?? {}
  const sum = [...(link.registration + date)].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) % 9973, 7)
  // Squared, or each day would begin a minute after the one before, and colleagues at the same moment.
  const chance = sum ** 2 % 9973
  const [from, pause, back] = [schedule.entry, schedule.breakStart, schedule.breakEnd].map(
    time => minutosDe(time)!,
  ) as [number, number, number]
  const [start, more] = [from - 5 + (chance % 11), chance % 11]
  const entry = start + late
  const lunch = Math.max(pause, entry + 60)
  const rest = back - pause
  const exit = start + workingTimeOf(link, schedule) + rest + longer + (late || longer ? 0 : more)
  const times = {
    ENT: entry,
    ...(rest && { SIN: lunch, EIN: lunch + rest }),
    SAI: Math.min(exit, 24 * 60 - 1),
  }
  const events = Object.entries(times).map(([type, time]) => ({
    type,
    time: at(time, chance % 60),
    by: type === 'SAI' && open ? 'CHF' : 'SRV',
  }))
  const id = Number(date.replaceAll('-', ''))
  return {
    events: open && !isFromBefore(monthOf(date)) && isLed(link, date) ? events.slice(0, -1) : events,
    occurrences:
      kind && [own, saved].every(each => isMoved(link, each, workdays[each + ownFirst(link) - 1]!))
        ? [{ id, kind, minutes: longer || late, justification: '', reason: '' }]
        : [],
  }
}
/** Whether the hours of an unusual day went into the hour bank, or came out of it. */
function isMoved(link: Link, own: number, date: string) {
  const kind = kindOf(UNUSUAL[own]!.kind!)!
  return date >= link.since && kind.effect !== 'excuse' && takes(link, kind, date, date)
}
