import { daysAfter, latestOf } from '../../../src/app/text/days.ts'
import { formatDate, formatPeriod } from '../../../src/app/text/formats.ts'
import type { ParcelaDeGravacaoAuxRec } from '../../../src/areas/vacation/records.ts'
import { dataFim, periodo } from '../../../src/areas/vacation/vacation.ts'
import { lastOf, takenIn, VACATION } from '../../people/absences.ts'
import type { Period } from '../../people/calendar.ts'
import type { Link } from '../../people/people.ts'
import { isoDateTime, now, today } from '../../runtime/clock.ts'
import { scheduledOnline, storeYear, years } from './year.ts'

const asPeriod = (parcela: ParcelaDeGravacaoAuxRec): Period => {
  const { inicio: start, fim: end } = periodo(parcela)!
  return { start, end }
}
const meet = (one: Period, other: Period) => one.start <= other.end && other.start <= one.end

/**
 * The vacations that would begin during a leave, each with the first free days after it. Also what is only asked for, and what
 * holds until that is decided.
 */
function movesFor(link: Link, leave: Period) {
  const planned = years
    .of(link.registration)
    .flatMap(({ Parcelas, asked }) => [...Parcelas, ...(asked?.before ?? [])])
  // A child is born before anybody can ask for the leave: a vacation may have begun meanwhile.
  const begins = ({ start, end }: Period) =>
    leave.start <= start && start <= leave.end && (start > today() || end <= leave.end)
  const taken = planned.map(asPeriod).filter(period => !begins(period))
  const moves = new Map<string, Period & { before: Period }>()
  for (const parcela of planned.toSorted((a, b) => asPeriod(a).start.localeCompare(asPeriod(b).start))) {
    const before = asPeriod(parcela)
    if (!begins(before) || moves.has(before.start)) continue
    let days = { start: leave.end, end: leave.end }
    do {
      const start = daysAfter(days.start, 1)
      days = { start, end: lastOf(start, parcela.NumeroDias) }
    } while (
      taken.some(other => meet(other, days)) ||
      takenIn(link, days, ({ reason }) => reason !== VACATION)
    )
    taken.push(days)
    moves.set(before.start, { ...days, before })
  }
  return moves
}

/** What a leave that is about to be granted does to the vacations, for the message about it. */
export function toldPutOff(link: Link, leave: Period) {
  const moved = [...movesFor(link, leave).values()].map(
    ({ before, start, end }) =>
      `Suas férias de ${formatPeriod(before.start, before.end)} caem nesta licença e passam para ${formatPeriod(start, end)}.`,
  )
  const other = scheduledOnline(link) ? 'mude em “Férias”' : 'fale com a sua unidade de gestão de pessoas'
  return moved.length ? [...moved, `Se preferir outros dias, ${other}.`].join(' ') : ''
}

/** Nobody loses a vacation by a leave. */
export function putOff(link: Link, leave: Period) {
  const moves = movesFor(link, leave)
  const move = (parcela: ParcelaDeGravacaoAuxRec) => {
    const days = moves.get(asPeriod(parcela).start)
    if (!days) return parcela
    const moved = { ...parcela, DataInicio: formatDate(days.start) }
    return { ...moved, DataFim: dataFim(moved) }
  }
  for (const year of years.of(link.registration)) {
    const { asked, until } = year
    const Parcelas = year.Parcelas.map(move)
    const before = asked?.before.map(move)
    const all = [...Parcelas, ...(before ?? [])]
    if (![...year.Parcelas, ...(asked?.before ?? [])].some((parcela, at) => parcela !== all[at])) continue
    const last = all.map(parcela => `${asPeriod(parcela).end.slice(0, 4)}-12-31`)
    storeYear(link, {
      ...year,
      Parcelas,
      until: latestOf(until, ...last),
      // Whoever reads the request by now looks at the new days before they decide.
      ...(asked && { asked: { at: isoDateTime(now()), before: before! } }),
    })
  }
}
