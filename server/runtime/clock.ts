import { monthsAfter } from '../../src/app/text/days.ts'
import { setting } from './store.ts'

const shift = setting('shift', 0)
const pad = (number: number) => String(number).padStart(2, '0')

/** The moment of what happens by itself, while it does. */
let moment = ''
/** The server's present, which can be set: sample data, terms and ages all follow it. */
export const now = () => new Date(moment || Date.now() + shift.get())
export const isoDate = (date: Date) =>
  `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`
export const isoDateTime = (date: Date) =>
  `${isoDate(date)}T${pad(date.getHours())}:${pad(date.getMinutes())}:${pad(date.getSeconds())}`
export const today = () => isoDate(now())

const MINUTE = 60_000
/** What was asked at this moment is decided after a minute, or when the server's today moves on. */
export const isDue = (asked: string) => isoDateTime(new Date(now().getTime() - MINUTE)) > asked

/** The date so many days from today. */
export const inDays = (days: number) => {
  const date = now()
  date.setDate(date.getDate() + days)
  return isoDate(date)
}

/** The month after a day's: payrolls under way don't change any more. */
export const nextMonth = (date = today()) => monthsAfter(date, 1)

/** Has something happen at its own moment ("2027-01-20T00:00:00"), however late somebody looks. It waits for nothing. */
export function at<T>(when: string, happen: () => T): T {
  const before = moment
  moment = when
  try {
    return happen()
  } finally {
    moment = before
  }
}

/** Sets today ("2027-03-01"), or this moment ("2027-03-01T08:02"); an empty text returns to the real one. */
export const setToday = (date: string) =>
  shift.set(date ? new Date(date.includes('T') ? date : `${date}T12:00`).getTime() - Date.now() : 0)
