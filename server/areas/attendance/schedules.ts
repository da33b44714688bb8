import { minutosDe } from '../../../src/areas/attendance/hours.ts'
import type { Link } from '../../people/people.ts'
import { collection } from '../../runtime/store.ts'

/** From when on somebody works at which times ("08:00"). A break that begins and ends at 00:00 is none. */
export interface Schedule {
  start: string
  entry: string
  exit: string
  breakStart: string
  breakEnd: string
  /** Why the week is shorter or longer than the post's, and its hours ("30:00"). */
  special?: { reason: string; week: string }
}
/** By registration, in their order. */
export const schedules = collection<Schedule>('horário de trabalho')

/** The post's own hours of a week. */
export const postWeekOf = ({ status }: Link) => (status === 'Estagiário' ? '30:00' : '40:00')
const DAYS = 5
export const minutesPerDay = (week: string) => Math.round((minutosDe(week) ?? 0) / DAYS)

/** The schedule that holds on a date; where nobody has set one, that of the post. */
export function scheduleOf(link: Link, own = schedules.of(link.registration)) {
  const usual = {
    start: link.since,
    entry: '08:00',
    exit: link.status === 'Estagiário' ? '15:00' : '17:00',
    breakStart: '12:00',
    breakEnd: '13:00',
  }
  return (date: string): Schedule => own.findLast(({ start }) => start <= date) ?? usual
}
/** How many minutes somebody is to work on a day with this schedule. */
export const workingTimeOf = (link: Link, { special }: Schedule) =>
  minutesPerDay(special?.week ?? postWeekOf(link))
