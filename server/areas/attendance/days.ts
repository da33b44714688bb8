import { randomInt } from 'node:crypto'
import { formatMonth } from '../../../src/app/text/formats.ts'
import { intervaloAberto, minutosTrabalhados } from '../../../src/areas/attendance/hours.ts'
import { GetExisteAutorizacaoDNU } from '../../../src/areas/attendance/non-working-days.ts'
import type { SinalizacoItemRec } from '../../../src/areas/attendance/records.ts'
import { daysAwayOf } from '../../people/absences.ts'
import type { Link } from '../../people/people.ts'
import { refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { collection, type Kept } from '../../runtime/store.ts'
import { type Authorisation, authorisationsOf } from './authorisations.ts'
import { freeDaysOf } from './free-days.ts'
import { daysIn, monthOf, monthsOf, openMonthsOf, situationOf } from './months.ts'
import { kindOf } from './occurrence-kinds.ts'
import { sampleOf } from './samples.ts'
import { scheduleOf, workingTimeOf } from './schedules.ts'

interface Event {
  /** "08:02:15" */
  time: string
  type: string
  by: string
}
export interface Occurrence {
  id: number
  kind: number
  minutes: number
  justification: string
  reason: string
  /** What all days of a period have in common. */
  period?: number
}
export interface Day {
  registration: string
  date: string
  events: Event[]
  occurrences: Occurrence[]
  /** What the servant tells the leader. */
  message: string
}
/** By registration: the days that somebody has changed. All others are sample data. */
const days = collection<Day>('frequência')
export const dayOf = (id: number) => days.all().find(day => day.id === id)

/** A number that nothing else has had. */
export const newNumber = () => randomInt(1, 2 ** 47)

function authorisationFlag({ state, reason }: Authorisation): SinalizacoItemRec {
  if (state === 'Deferido') return { Tipo: 'AUT', Hint: 'Trabalho autorizado neste dia' }
  if (state === 'Em Análise') return { Tipo: 'SOL', Hint: 'O pedido de autorização está em análise' }
  return { Tipo: 'IND', Hint: `Pedido de autorização indeferido${reason && `: ${reason}`}` }
}

const sum = (occurrences: Occurrence[], effect: string) =>
  occurrences
    .filter(({ kind }) => kindOf(kind)!.effect === effect)
    .reduce((total, { minutes }) => total + minutes, 0)

/** A day with all that follows from its events and occurrences. */
function reckon(day: Day & { id?: number }, flags: SinalizacoItemRec[], rests: boolean, minutes: number) {
  const expected = rests ? 0 : minutes
  // Hours count where they may be registered: leave that is granted afterwards leaves none beyond the day's.
  const counts = !rests || GetExisteAutorizacaoDNU(flags)
  const events = day.events.map(({ time, type }) => ({ Hora: time, Tipo: type }))
  const worked = minutosTrabalhados(events)
  const last = day.events.at(-1)?.type
  const isOver = day.date < today() || (day.date === today() && last === 'SAI')
  const used = sum(day.occurrences, 'use')
  const gap = (counts ? worked : 0) + used - expected
  // Who works after all, or gets a forgotten exit added, needs no excuse for these hours: they count once.
  const excused = Math.min(sum(day.occurrences, 'excuse'), Math.max(0, -gap))
  const balance = isOver ? gap + excused - sum(day.occurrences, 'save') : 0
  const incomplete = last ? last !== 'SAI' || intervaloAberto(events) : expected > 0
  const lacks =
    isOver && counts && incomplete && (balance < 0 || !(used + excused))
      ? !last
        ? 'Sem registros'
        : intervaloAberto(events)
          ? 'Falta o término do intervalo'
          : 'Falta a saída'
      : ''
  return { ...day, id: day.id ?? 0, flags, rests, expected, worked, balance, lacks }
}
export type Reckoned = ReturnType<typeof reckon>

/** All days of some months as they stand now, the days to come among them. */
export function daysOf(link: Link, months: string[]) {
  const changed = new Map(days.of(link.registration).map(day => [day.date, day]))
  const asked = authorisationsOf(link)
  const away = daysAwayOf(link)
  const scheduleOn = scheduleOf(link)
  return months.flatMap(month => {
    const free = freeDaysOf(link, month, away)
    return daysIn(month).map(date => {
      const rest = free[date]
      // Nobody is allowed to work on vacation.
      const own = ['FDS', 'FRD'].includes(rest?.Tipo ?? '') && asked.findLast(each => each.date === date)
      const flags = [...(rest ? [rest] : []), ...(own ? [authorisationFlag(own)] : [])]
      const schedule = scheduleOn(date)
      const day = changed.get(date) ?? {
        registration: link.registration,
        date,
        message: '',
        ...(rest || date > today() ? { events: [], occurrences: [] } : sampleOf(link, date, schedule)),
      }
      return reckon(day, flags, Boolean(rest), workingTimeOf(link, schedule))
    })
  })
}
export const allDaysOf = (link: Link) => daysOf(link, monthsOf(link)).filter(({ date }) => date <= today())

/** The days of open sheets that need something. */
export const lackingIn = (link: Link, months = openMonthsOf(link)) =>
  daysOf(link, months).filter(({ lacks }) => lacks)

export const findDay = (link: Link, date: string) =>
  daysOf(link, [monthOf(date)]).find(day => day.date === date) ?? refuse('Esta data não existe.')

/** An approved sheet stays as it is until it is opened again. */
export function mustBeOpen(link: Link, date: string) {
  if (!date) refuse('Esta data não existe.')
  const month = monthOf(date)
  if (situationOf(link, month) === 'HOM')
    refuse(`A ficha de ${formatMonth(month)} já foi homologada e não pode mais ser alterada.`)
}

/** Changes one day; whatever follows from it is reckoned anew when it is next read. */
export function changeDay(link: Link, date: string, change: (day: Day) => Partial<Day>) {
  mustBeOpen(link, date)
  const { id, registration, events, occurrences, message } = findDay(link, date)
  const day = { registration, date, events, occurrences, message }
  const changed = { ...day, ...change(day) }
  return id ? days.change(registration, { ...changed, id } as Kept<Day>) : days.add(registration, changed)
}
