import { fimDoMes } from '../../../src/areas/housing/reimbursement/period.ts'
import { isoDate } from '../../runtime/clock.ts'

/**
 * What the next reimbursement is for: from the day after the last one to the end of that month, or the last whole month. A
 * month that is still to come is nobody's to ask for.
 */
export function nextPeriod(last: string | undefined, today: string) {
  const start = new Date(`${last || today}T12:00:00`)
  if (last) start.setDate(start.getDate() + 1)
  else start.setMonth(start.getMonth() - 1, 1)
  const DataInicio = isoDate(start)
  const DataTermino = fimDoMes(DataInicio)
  return DataTermino > fimDoMes(today) ? {} : { DataInicio, DataTermino }
}
