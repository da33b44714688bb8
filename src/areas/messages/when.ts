import { daysBetween } from '../../app/text/days.ts'
import { formatDate, today } from '../../app/text/formats.ts'

/** The day of a message as people say it. */
export function quando(moment: string, now = today()) {
  const days = daysBetween(moment.slice(0, 10), now)
  return days === 0 ? 'Hoje' : days === 1 ? 'Ontem' : formatDate(moment)
}
