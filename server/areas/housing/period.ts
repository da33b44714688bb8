import { isoDate } from '../../runtime/clock.ts'

/** What the next reimbursement is for: from the day after the last one to the end of that month, or the last whole month. */
export function nextPeriod(last: string | undefined, today: string) {
  const start = new Date(`${last || today}T12:00:00`)
  if (last) start.setDate(start.getDate() + 1)
  else start.setMonth(start.getMonth() - 1, 1)
  return {
    DataInicio: isoDate(start),
    DataTermino: isoDate(new Date(start.getFullYear(), start.getMonth() + 1, 0)),
  }
}
