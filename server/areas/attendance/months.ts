import { daysAfter, earliestOf, endOfMonth, latestOf, monthsAfter } from '../../../src/app/text/days.ts'
import type { SinalizacoItemRec } from '../../../src/areas/attendance/records.ts'
import { lastDayOf } from '../../people/last-day.ts'
import type { Link } from '../../people/people.ts'
import { inMonth, isLed } from '../../people/team.ts'
import { inDays, today } from '../../runtime/clock.ts'
import { atStart, collection, setting } from '../../runtime/store.ts'

// Months are ISO text ("2027-03"), which compares as it should.
export const monthOf = (date: string) => date.slice(0, 7)
export const thisMonth = () => monthOf(today())

/** All days of a month. */
export const daysIn = (month: string) =>
  Array.from({ length: Number(endOfMonth(month).slice(8)) }, (_, at) => daysAfter(`${month}-01`, at))

/** A month that stays as it was reckoned when this server began; where its day was set back, it counts from there. */
function since(name: string, reckon: () => string) {
  const kept = setting(name, '')
  const month = () => {
    if (!kept.get()) kept.set(reckon())
    return earliestOf(kept.get(), reckon())
  }
  atStart(month)
  return month
}
/** Attendance is kept since about a year before: the accounts add up from there. */
const began = since('attendance', () => monthOf(inDays(-400)))
/** The first month whose sheets wait for their leaders. Those before it had all been approved. */
const waitsFrom = since('sheets-to-approve', () => monthsAfter(thisMonth(), -1))
export const isFromBefore = (month: string) => month < waitsFrom()
export const firstMonth = ({ since }: Link) => latestOf(began(), monthOf(since))

/** From one month to another, both included. */
export function monthsBetween(first: string, last: string) {
  const months = []
  for (let month = first; month <= last; month = monthsAfter(month, 1)) months.push(month)
  return months
}
/** The months that have a sheet, oldest first: up to the present one, or the last one of whoever has left. */
export const monthsOf = (link: Link) =>
  monthsBetween(firstMonth(link), earliestOf(thisMonth(), monthOf(lastDayOf(link))))

/** What became of a sheet: it was approved, or opened again. */
interface Validation {
  month: string
  situation: 'HOM' | 'NHM'
  by: string
  /** "2027-02-03T09:12:00" */
  at: string
  /** The days on which nobody expected the servant, as they were when it was approved, and why. */
  free?: Record<string, SinalizacoItemRec>
}
/** By registration, in their order. */
export const validations = collection<Validation>('validação de ficha')
export const validationOf = ({ registration }: Link, month: string) =>
  validations.of(registration).findLast(validation => validation.month === month)

/** Where no leader is among the people here, the administration approves a sheet once the next month is over. */
const isApprovedByNow = (link: Link, month: string) =>
  isFromBefore(month) || (month < monthsAfter(thisMonth(), -1) && !isLed(link, ...inMonth(month)))

/** Where nobody has decided, a sheet waits for the leader as soon as its month is over. */
export const situationOf = (link: Link, month: string) =>
  validationOf(link, month)?.situation ??
  (month >= thisMonth() ? 'NHM' : isApprovedByNow(link, month) ? 'HOM' : 'PHM')
/** The sheets that can still be changed, oldest first. */
export const openMonthsOf = (link: Link) => monthsOf(link).filter(month => situationOf(link, month) !== 'HOM')
