import { fimDoMes } from '../../../src/areas/housing/reimbursement/period.ts'
import { isoDate } from '../../runtime/clock.ts'

/**
 * What the next reimbursement is for: from the day after the last one to the end of that month. The first one is for the last
 * whole month, unless the benefit was granted since. A month that is still to come is nobody's to ask for.
 */
export function nextPeriod(last: string | undefined, today: string, granted = '') {
  const start = new Date(`${last || today}T12:00:00`)
  if (last) start.setDate(start.getDate() + 1)
  else start.setMonth(start.getMonth() - (granted.slice(0, 7) < today.slice(0, 7) ? 1 : 0), 1)
  const DataInicio = isoDate(start)
  const DataTermino = fimDoMes(DataInicio)
  return DataTermino > fimDoMes(today) ? {} : { DataInicio, DataTermino }
}
