import { today } from '../runtime/clock.ts'

/** Months are counted from the year 0, so that they can be added and compared. */
export const monthOf = (date: string) => Number(date.slice(0, 4)) * 12 + Number(date.slice(5, 7)) - 1
export const dateOf = (month: number) =>
  `${Math.floor(month / 12)}-${String((month % 12) + 1).padStart(2, '0')}`

const CLOSES_ON = 20
/** The newest month whose payroll is closed. The one after it can be seen as a preview. */
export const lastClosed = (day = today()) => monthOf(day) - (Number(day.slice(8)) < CLOSES_ON ? 1 : 0)
/** The month, like "2027-01", in which what is granted on a day is paid first. */
export const nextPaid = (day = today()) => dateOf(lastClosed(day) + 1)
/** The moment from which on a month's payroll doesn't change any more. */
export const closingOf = (month: number) => `${dateOf(month)}-${CLOSES_ON}T00:00:00`

const closings: (() => void)[] = []
/** Whoever keeps what was paid does so here: it comes before whatever is granted after the closing. */
export const whenPayrollsClose = (keep: () => void) => closings.push(keep)
export const closePayrolls = () => closings.forEach(keep => void keep())
