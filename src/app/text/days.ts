const DAY = 86_400_000

/** The date so many days after another one. */
export const daysAfter = (date: string, days: number) =>
  new Date(Date.parse(date) + days * DAY).toISOString().slice(0, 10)

/** How many days lie from one date to another: 1 from a day to the next. */
export const daysBetween = (from: string, to: string) => Math.round((Date.parse(to) - Date.parse(from)) / DAY)

/** The month ("2027-03") so many months after another, or after that of a day. */
export const monthsAfter = (month: string, months: number) =>
  new Date(Date.UTC(Number(month.slice(0, 4)), Number(month.slice(5, 7)) - 1 + months, 1))
    .toISOString()
    .slice(0, 7)

/** The last day of a month, or of that of a day. */
export const endOfMonth = (month: string) => daysAfter(`${monthsAfter(month, 1)}-01`, -1)

/** The earliest of several days, or of several months. Empty ones don't count. */
export const earliestOf = (...dates: string[]) => dates.filter(Boolean).sort()[0] ?? ''
/** The latest of several days, or of several months; empty where there is none. */
export const latestOf = (...dates: string[]) => dates.sort().at(-1) ?? ''

/** Whether a day celebrates another of a former year. Of 29 February it is a day earlier in the other years. */
export function isAnniversary(date: string, day: string) {
  if (!date) return false
  const own = day.slice(0, 4) + date.slice(4)
  return date < own && day === earliestOf(own, endOfMonth(own.slice(0, 7)))
}

/** Whole months from one day to another. */
export function monthsBetween(start: string, end: string) {
  const [from, to] = [start, end].map(date => date.split('-').map(Number)) as [number[], number[]]
  return (to[0]! - from[0]!) * 12 + to[1]! - from[1]! - (to[2]! < from[2]! ? 1 : 0)
}
/** Whole years from one day to another: how old somebody is, or how long they have served. */
export const yearsBetween = (start: string, end: string) => Math.floor(monthsBetween(start, end) / 12)

/** The same day so many years later or, below 0, earlier: for the first and the last day that a field takes. */
export function inYears(date: string, years: number) {
  const [year, month, day] = date.split('-').map(Number) as [number, number, number]
  return new Date(Date.UTC(year + years, month - 1, day)).toISOString().slice(0, 10)
}

/** The weekday's long name; months count from 0, and days or months beyond the end roll over. */
export function DiaDaSemana(Ano: number, Mes: number, Dia: number) {
  const date = new Date(Ano, Mes, Dia)
  return Number.isNaN(date.getTime()) ? '' : date.toLocaleDateString('pt-BR', { weekday: 'long' })
}
