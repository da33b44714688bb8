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
