/**
 * All tests happen in one time zone and on one day, whatever the real one is: `DAY=2027-12-30` chooses another.
 * Journeys, their server and the rules load this file first, and each browser is given `moveClock`.
 */
process.env.TZ = 'America/Sao_Paulo'
/** How far their clocks are ahead of the real one: whoever is started by others agrees with them. */
process.env.AHEAD ??= String(Date.parse(`${process.env.DAY || '2027-01-13'}T10:00`) - Date.now())
export const ahead = Number(process.env.AHEAD)

export function moveClock(ahead: number) {
  const { now } = Date
  Date.now = () => now() + ahead
  globalThis.Date = new Proxy(Date, {
    construct: (real, given, made) => Reflect.construct(real, given.length ? given : [real.now()], made),
  })
}
moveClock(ahead)
