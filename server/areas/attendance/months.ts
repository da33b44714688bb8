import { daysAfter, endOfMonth, monthsAfter } from '../../../src/app/text/days.ts'
import type { Link } from '../../people/people.ts'
import { inDays, today } from '../../runtime/clock.ts'
import { collection, setting } from '../../runtime/store.ts'

// Months are ISO text ("2027-03"), which compares as it should.
export const monthOf = (date: string) => date.slice(0, 7)
export const thisMonth = () => monthOf(today())

/** All days of a month. */
export const daysIn = (month: string) =>
  Array.from({ length: Number(endOfMonth(month).slice(8)) }, (_, at) => daysAfter(`${month}-01`, at))

/** Attendance is kept since about a year before this server began: the accounts add up from there. */
const began = setting(4, '')
export function firstMonth({ since }: Link) {
  if (!began.get()) began.set(monthOf(inDays(-400)))
  return [began.get(), monthOf(since)].sort()[1]!
}
/** From one month to another, both included. */
export function monthsBetween(first: string, last: string) {
  const months = []
  for (let month = first; month <= last; month = monthsAfter(month, 1)) months.push(month)
  return months
}
/** The months that have a sheet, oldest first. */
export const monthsOf = (link: Link) => monthsBetween(firstMonth(link), thisMonth())

/** What became of a sheet: its leader approved it, or it was opened again. */
interface Validation {
  month: string
  situation: 'HOM' | 'NHM'
  by: string
  /** "2027-02-03T09:12:00" */
  at: string
}
/** By registration, in their order. */
export const validations = collection<Validation>('validação de ficha')

/** By then a sheet is closed, if its leader hasn't done it before. */
export const isLongOver = (month: string) => month < monthsAfter(thisMonth(), -1)

/** Where nobody has decided, last month's sheet waits for the leader, and all before are closed. */
export const situationOf = ({ registration }: Link, month: string) =>
  validations.of(registration).findLast(validation => validation.month === month)?.situation ??
  (month >= thisMonth() ? 'NHM' : isLongOver(month) ? 'HOM' : 'PHM')
