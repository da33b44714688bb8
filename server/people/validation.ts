import { inDays, isoDateTime, now, today } from '../runtime/clock.ts'
import { collection, type Kept, once, seed } from '../runtime/store.ts'
import { hasLeft } from './last-day.ts'
import { byName, type Link, people } from './people.ts'

/** A period in which everybody confirms their registration data; both days belong to it. */
interface Cycle {
  name: string
  start: string
  end: string
}
const kept = collection<Cycle>('ciclo-de-validacao')
/** The cycles that have begun, the newest first. */
export function cycles() {
  // What opens at the homes asks for them while other sample data are still coming.
  once('ciclos de validação', () => {
    for (const [start, end] of [
      [-390, -300],
      [-25, 65],
    ] as const)
      kept.add('', {
        name: `Validação de ${inDays(end).slice(0, 4)}`,
        start: inDays(start),
        end: inDays(end),
      })
  })
  return kept
    .all()
    .filter(({ start }) => start <= today())
    .reverse()
}
/** The cycles in which a link's person is asked: none that ended before they came, and none once they have left. */
export const cyclesOf = (link: Link) => (hasLeft(link) ? [] : cycles().filter(({ end }) => link.since <= end))
export const openCycle = () => cycles().find(({ end }) => today() <= end)

/** How far somebody is under one link. Whoever hasn't begun has none, and stands at step 1. */
interface Validation {
  /** The cycle's `id`. */
  cycle: number
  step: number
  /** When they last chose to continue later, or empty. */
  later: string
  /** When they concluded it, or empty. */
  concluded: string
}
/** By registration, of which each has one for a cycle. */
export const validations = collection<Validation>('validacao-cadastral')

export const validationOf = (registration: string, cycle = openCycle()): Validation & { id?: number } =>
  validations.of(registration).find(validation => validation.cycle === cycle?.id) ?? {
    cycle: cycle?.id ?? 0,
    step: 1,
    later: '',
    concluded: '',
  }

/** Whether a link's person is to validate now. Whoever has left is not asked. */
export const isToValidate = (link: Link) =>
  Boolean(openCycle()) && !hasLeft(link) && !validationOf(link.registration).concluded

/** Changes what is named; `cycle` is the open one. */
export function changeValidation(registration: string, changes: Partial<Validation>) {
  const { id, ...validation } = { ...validationOf(registration), ...changes }
  if (id) validations.change(registration, { ...validation, id })
  else validations.add(registration, validation)
}
export const concludeValidation = (registration: string) =>
  changeValidation(registration, { concluded: isoDateTime(now()) })

/** Whoever didn't conclude the cycle before, begun or not, is late from the first day of the next. */
function isLateFor(link: Link, { id }: Kept<Cycle>) {
  const former = cyclesOf(link).find(cycle => cycle.id < id)
  return former && !validationOf(link.registration, former).concluded
}

/** How a link stands in a cycle; without one named, in the newest. */
export function situationOf(link: Link, cycle = cyclesOf(link)[0]) {
  if (!cycle || validationOf(link.registration, cycle).concluded) return 'Regular'
  return cycle.end < today() || isLateFor(link, cycle) ? 'Em atraso' : 'Pendente'
}

seed('validação cadastral', () => {
  const [open, former] = cycles()
  const add = (registration: string, cycle: Kept<Cycle>, step: number, concluded = '') =>
    validations.add(registration, { cycle: cycle.id, step, later: '', concluded })
  for (const { registration, status, since } of people.flatMap(({ links }) => links))
    if (status !== 'Desligado' && since <= former!.end)
      add(registration, former!, 5, `${former!.end}T09:30:00`)

  const yesterday = `${inDays(-1)}T14:20:00`
  const own = (name: string, at = 0) => byName(name)!.links[at]!.registration
  add(own('Paulo'), open!, 2)
  add(own('Lúcia', 1), open!, 5)
  for (const name of ['Beatriz', 'Sérgio', 'Lúcia']) add(own(name), open!, 5, yesterday)
})
