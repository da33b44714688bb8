import { minutosDe } from '../../../src/areas/attendance/hours.ts'
import type { Link } from '../../people/people.ts'
import type { Day, Occurrence } from './days.ts'
import { type Schedule, workingTimeOf } from './schedules.ts'

/** What is out of the ordinary on the days of a month, by the number of the working day. */
interface Unusual {
  late?: number
  longer?: number
  /** The kind of occurrence that was informed for it. */
  kind?: number
  /** The exit wasn't registered; the leader adds it before the sheet is closed. */
  open?: boolean
}
const UNUSUAL: Record<number, Unusual> = {
  3: { open: true },
  4: { longer: 150, kind: 7 },
  7: { late: 75 },
  9: { late: 120, kind: 6 },
}

const at = (minutes: number, seconds: number) =>
  [Math.floor(minutes / 60), minutes % 60, seconds].map(part => String(part).padStart(2, '0')).join(':')

/** A day as it went by, the same whenever one asks; empty where `workday` is 0. */
export function sampleOf(
  link: Link,
  date: string,
  workday: number,
  schedule: Schedule,
  closed: boolean,
): Day {
  const empty = { registration: link.registration, date, events: [], occurrences: [], message: '' }
  if (!workday) return empty
  const { late = 0, longer = 0, kind, open = false } = UNUSUAL[workday] ?? {}
  const chance = [...(link.registration + date)].reduce(
    (sum, sign) => (sum * 31 + sign.charCodeAt(0)) % 9973,
    7,
  )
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
  const occurrence: Occurrence = {
    id: Number(date.replaceAll('-', '')),
    kind: kind ?? 0,
    minutes: longer || late,
    justification: '',
    reason: '',
  }
  return {
    ...empty,
    events: open && !closed ? events.slice(0, -1) : events,
    occurrences: kind ? [occurrence] : [],
  }
}
