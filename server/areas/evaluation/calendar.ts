import { daysAfter, earliestOf, monthsAfter } from '../../../src/app/text/days.ts'
import type { Link } from '../../people/people.ts'
import { refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { collection, seed } from '../../runtime/store.ts'

type PhaseCode = 'METAS' | 'AVALIACAO' | 'RECONSIDERACAO' | 'ENCERRADO'
interface Phase {
  code: PhaseCode
  name: string
  start: string
  /** Its last day; the last phase has none. */
  end: string
}
export interface Cycle {
  number: number
  /** The cycle of one agency, and the evaluation process as that agency has set it up for it. No two of these are alike. */
  id: number
  process: number
  phases: Phase[]
  phase: Phase
}

/** How many months each phase lasts: on every day some cycle is in each of them. */
const MONTHS: [PhaseCode, string, number][] = [
  ['METAS', 'Metas', 3],
  ['AVALIACAO', 'Avaliação', 3],
  ['RECONSIDERACAO', 'Reconsideração', 6],
  ['ENCERRADO', 'Encerrado', 0],
]
const APART = 3
const FIRST = 9
/** The cycles of the first day: in this one goals are agreed on, and the one before is being rated. */
export const PLANNED = 14
export const RATED = 13

/** The month in which the planned cycle began. It is set once, so that another today brings other phases. */
const beginning = collection<{ month: string }>('avaliacao.calendario')
// All cycles are then in the middle of their phases: a day or two change nothing.
seed('calendário da avaliação', () => beginning.add('', { month: monthsAfter(today(), -1) }))

function phasesOf(number: number) {
  let month = monthsAfter(beginning.all()[0]!.month, (number - PLANNED) * APART)
  return MONTHS.map(([code, name, months]): Phase => {
    const start = `${month}-01`
    month = monthsAfter(month, months)
    return { code, name, start, end: months ? daysAfter(`${month}-01`, -1) : '' }
  })
}

/** All cycles that have begun at the agency of a link, the newest first. */
export function cyclesOf({ agency }: Link): Cycle[] {
  const cycles: Cycle[] = []
  for (let number = FIRST; ; number++) {
    const phases = phasesOf(number)
    const phase = phases.findLast(({ start }) => start <= today())
    if (!phase) return cycles.reverse()
    const id = Number(agency.code) * 100 + number
    cycles.push({ number, id, process: id + 50_000_000, phases, phase })
  }
}

/**
 * The day on which a cycle looks who works where: today, and once the rating has ended, its last day. Whoever moves, leaves or
 * dies later changes nothing that was said.
 */
export const countedOn = (number: number) => earliestOf(phasesOf(number)[1]!.end, today())

/** The months of the work that a cycle is about. */
export const monthsOf = ({ phases }: Cycle) =>
  Array.from({ length: MONTHS[0]![2] }, (_, at) => monthsAfter(phases[0]!.start, at))

export const titleOf = ({ number }: Cycle) => `CICLO ${number}`
export const hasResult = ({ phase }: Cycle) => ['RECONSIDERACAO', 'ENCERRADO'].includes(phase.code)

export const findCycle = (link: Link, id: number | string) =>
  cyclesOf(link).find(cycle => cycle.id === Number(id)) ??
  refuse('Este ciclo de avaliação não é do vínculo em uso.')

/** Refuses what belongs to another phase. */
export function mustBeIn(cycle: Cycle, code: PhaseCode, text: string) {
  if (cycle.phase.code !== code) refuse(text)
}
