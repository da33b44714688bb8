const DAY = 86_400_000
const FIXED = {
  '01-01': 'Confraternização Universal',
  '04-21': 'Tiradentes',
  '05-01': 'Dia do Trabalho',
  '09-07': 'Independência do Brasil',
  '10-12': 'Nossa Senhora Aparecida',
  '11-02': 'Finados',
  '11-15': 'Proclamação da República',
  '11-20': 'Dia da Consciência Negra',
  '12-25': 'Natal',
}
/** In days from Easter Sunday. */
const MOVABLE = { [-48]: 'Carnaval', [-47]: 'Carnaval', [-2]: 'Sexta-feira Santa', 60: 'Corpus Christi' }

/** Easter Sunday of the Gregorian calendar, in milliseconds. */
function easter(year: number) {
  const century = Math.floor(year / 100)
  const golden = year % 19
  const moon =
    (19 * golden +
      century -
      (century >> 2) -
      Math.floor((century - Math.floor((century + 8) / 25) + 1) / 3) +
      15) %
    30
  const weekday = (32 + 2 * (century % 4) + 2 * ((year % 100) >> 2) - moon - (year % 4)) % 7
  const late = Math.floor((golden + 11 * moon + 22 * weekday) / 451)
  const day = moon + weekday - 7 * late + 114
  return Date.UTC(year, Math.floor(day / 31) - 1, (day % 31) + 1)
}

/** The days of a year on which the government rests, in their order. */
export function holidaysOf(year: number) {
  const movable = Object.entries(MOVABLE).map(([days, name]) => ({
    date: new Date(easter(year) + Number(days) * DAY).toISOString().slice(0, 10),
    name,
  }))
  const fixed = Object.entries(FIXED).map(([day, name]) => ({ date: `${year}-${day}`, name }))
  return [...fixed, ...movable].sort((one, other) => one.date.localeCompare(other.date))
}

const years = new Map<string, Map<string, string>>()
/** The name of the holiday on an ISO date, if it is one. */
export function holidayOn(date: string) {
  const year = date.slice(0, 4)
  if (!years.has(year))
    years.set(year, new Map(holidaysOf(Number(year)).map(holiday => [holiday.date, holiday.name])))
  return years.get(year)!.get(date)
}

export const isWorkday = (date: string) =>
  ![0, 6].includes(new Date(`${date}T12:00`).getDay()) && !holidayOn(date)
