const DAY = 86_400_000

/** The date so many days after another one. */
export const daysAfter = (date: string, days: number) =>
  new Date(Date.parse(date) + days * DAY).toISOString().slice(0, 10)

/** How many days lie from one date to another: 1 from a day to the next. */
export const daysBetween = (from: string, to: string) => Math.round((Date.parse(to) - Date.parse(from)) / DAY)
