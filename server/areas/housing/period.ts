import { daysAfter, endOfMonth, inYears, latestOf, monthsAfter } from '../../../src/app/text/days.ts'

/**
 * For which days rent is paid back: from the month in which the benefit was granted on, for five years at most. This month's
 * may be paid already, no later one is; and none after the month in which somebody left the service.
 */
export const limitsOf = (today: string, granted = '', left = '') => ({
  min: latestOf(inYears(today, -5), granted && `${granted.slice(0, 7)}-01`),
  max: endOfMonth(left || today),
})

/**
 * What the next reimbursement is for: from the day after the last one to the end of that month. The first one is for the last
 * whole month, unless the benefit was granted since.
 */
export function nextPeriod(last: string | undefined, { min, max }: ReturnType<typeof limitsOf>) {
  // A draft may end in whichever year was typed, also in one that no calendar goes on from.
  if (last && last >= max) return {}
  const start = last ? daysAfter(last, 1) : `${monthsAfter(max, -1)}-01`
  const DataInicio = latestOf(start, min)
  const DataTermino = endOfMonth(DataInicio)
  return DataTermino > max ? {} : { DataInicio, DataTermino }
}
