import { monthsAfter } from '../../../src/app/text/days.ts'
import { formatPeriod } from '../../../src/app/text/formats.ts'
import type { SinalizacoItemRec } from '../../../src/areas/attendance/records.ts'
import { type Away, daysAwayOf } from '../../people/absences.ts'
import { holidayOn, isWorkday } from '../../people/holidays.ts'
import { lastDayOf } from '../../people/last-day.ts'
import type { Link } from '../../people/people.ts'
import { whenDue } from '../../runtime/answer.ts'
import { atStart } from '../../runtime/store.ts'
import { daysIn, monthsOf, situationOf, thisMonth, validationOf, validations } from './months.ts'
import { inPilot } from './who.ts'

/** Why nobody expects the servant on a date. */
function restOn(link: Link, date: string, last: string, away: Away[]): SinalizacoItemRec | undefined {
  const name = link.status === 'Estagiário' ? 'Estágio' : 'Vínculo'
  if (date < link.since) return { Tipo: 'INI', Hint: `${name} ainda não iniciado` }
  if (last && date > last) return { Tipo: 'FIM', Hint: `${name} encerrado` }
  const absence = away.find(({ start, end }) => start <= date && date <= end)
  if (absence)
    return {
      Tipo: { Férias: 'FER', 'Recesso do estágio': 'REC' }[absence.reason] ?? 'AFA',
      Hint: `${absence.reason}, ${formatPeriod(absence.start, absence.end)}`,
    }
  const holiday = holidayOn(date)
  if (holiday) return { Tipo: 'FRD', Hint: `Feriado: ${holiday}` }
  if (!isWorkday(date)) return { Tipo: 'FDS', Hint: 'Fim de semana' }
}
/**
 * The days of a month on which nobody expects the servant, and why. With an approved sheet this is kept: whatever is granted or
 * corrected later leaves its days as they were.
 */
export function freeDaysOf(link: Link, month: string, away: Away[]) {
  const isApproved = situationOf(link, month) === 'HOM'
  const approval = validationOf(link, month)
  if (isApproved && approval?.free) return approval.free
  const last = lastDayOf(link)
  const free = Object.fromEntries(
    daysIn(month).flatMap(date => {
      const rest = restOn(link, date, last, away)
      return rest ? [[date, rest]] : []
    }),
  )
  if (isApproved && approval) validations.change(link.registration, { ...approval, free })
  else if (isApproved) {
    const at = `${monthsAfter(month, 2)}-01T00:00:00`
    validations.add(link.registration, { month, situation: 'HOM', by: 'Gestão de Pessoas', at, free })
  }
  return free
}

/** By registration: the month in which its sheets were last looked through for those that time alone has approved. */
const kept = new Map<string, string>()
atStart(() => kept.clear())
// Before anybody is granted anything for the days of a sheet that was never opened.
whenDue(({ links }) => {
  for (const link of links.filter(inPilot)) {
    if (kept.get(link.registration) === thisMonth()) continue
    kept.set(link.registration, thisMonth())
    const away = daysAwayOf(link)
    for (const month of monthsOf(link)) if (situationOf(link, month) === 'HOM') freeDaysOf(link, month, away)
  }
})
