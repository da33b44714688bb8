import { refuse } from '../../runtime/answer.ts'
import { isoDateTime, now } from '../../runtime/clock.ts'
import { collection, type Kept, together } from '../../runtime/store.ts'
import { type Cycle, cyclesOf } from './calendar.ts'
import { isRated, type Role, type Servant } from './raters.ts'
import { beginningOf } from './samples.ts'

export interface Goal {
  id: number
  plan: number
  text: string
  weight: number
  remark: string
  by: string
  since: string
  /** The servant has acknowledged it. */
  known: boolean
  deleted?: { by: string; at: string; why: string }
  history: { at: string; by: string; what: string }[]
}
/** Of a goal, how much of it was reached, from 0 to 100; of a factor, one to five stars. */
export interface Grade {
  note: number
  why: string
}
export interface Rating {
  role: Role
  /** The registration of who rates; empty for the leader, since there is one such rating, whoever leads by then. */
  by: string
  goals: Record<number, Grade>
  factors: Record<number, Grade>
}
export interface Decision {
  granted: boolean
  note: number
  opinion: string
  by: string
  at: string
}
export interface Contested {
  /** It is about a goal, else about a factor that the leader has graded. */
  goal: boolean
  id: number
  before: number
  proposed: number
  why: string
  /** The file that proves it, or 0. */
  file: number
  /** The leader's analysis counts once the whole is concluded. */
  decision?: Decision
}
/** A reconsideration or, with `appeal`, what follows it. */
export interface Contest {
  appeal: boolean
  /** Being written, under analysis, granted at least in part, rejected, or left without an answer. */
  state: 'RAS' | 'ANA' | 'DEF' | 'IND' | 'SAN'
  filed: string
  items: Contested[]
}
/** All that belongs to one servant in one cycle. Ids within it begin with its own: any of them leads to it. */
interface Stored {
  cycle: number
  plans: { id: number; unit: string }[]
  goals: Goal[]
  ratings: Rating[]
  contests: Contest[]
  /** When the servant acknowledged the result. */
  known: string
}
export type Evaluation = Kept<Stored>
/** By registration. */
const evaluations = collection<Stored>('avaliacao', 5200)
const ROOM = 1000

/** A servant's evaluation in a cycle. It begins when somebody first asks for it. */
export function evaluationOf(servant: Servant, cycle: Cycle): Evaluation {
  const { registration } = servant.link
  if (!isRated(servant.link)) refuse('A avaliação de desempenho é para servidores em atividade.')
  const found = evaluations.of(registration).find(each => each.cycle === cycle.number)
  if (found) return found
  return together(() => {
    const empty = { cycle: cycle.number, plans: [], goals: [], ratings: [], contests: [], known: '' }
    const { id } = evaluations.add(registration, empty)
    return evaluations.put(registration, { ...empty, ...beginningOf(servant, cycle, id * ROOM), id })
  })
}
/** What the servant already has; nothing begins by it. */
export const begunBy = ({ link }: Servant) => evaluations.of(link.registration)

/** The servant's evaluation with this id, or the one to which a plan or a goal belongs; nothing where it is not theirs. */
export function evaluationWith(servant: Servant, id: number) {
  const found = evaluations.get(servant.link.registration, id < ROOM * ROOM ? id : Math.floor(id / ROOM))
  const cycle = found && cyclesOf(servant.link).find(({ number }) => number === found.cycle)
  return found && cycle ? { evaluation: found, cycle } : undefined
}
export const findEvaluation = (servant: Servant, id: number) =>
  evaluationWith(servant, id) ?? refuse('Não encontramos isto na sua avaliação.')

/** Changes what is stored by now. */
export function change(servant: Servant, { id }: Evaluation, edit: (evaluation: Evaluation) => unknown) {
  const evaluation = evaluations.get(servant.link.registration, id)!
  edit(evaluation)
  return evaluations.change(servant.link.registration, evaluation)
}

/** The goals of a plan, or of all of them. */
export const goalsOf = ({ goals }: Evaluation, plan?: number) =>
  goals.filter(goal => !goal.deleted && (plan === undefined || goal.plan === plan))
export const findGoal = ({ goals }: Evaluation, id: number) =>
  goals.find(goal => goal.id === id) ?? refuse('Esta meta não existe mais.')

type Wording = Pick<Goal, 'text' | 'weight' | 'remark'>
/** Adds a goal; the servant's own needs no acknowledgement. */
export function addGoal(evaluation: Evaluation, plan: number, wording: Wording, by: string, known: boolean) {
  const at = isoDateTime(now())
  const id =
    Math.max(evaluation.id * ROOM, ...[...evaluation.plans, ...evaluation.goals].map(({ id }) => id)) + 1
  const goal = { id, plan, ...wording, by, since: at, known, history: [{ at, by, what: 'Meta incluída' }] }
  evaluation.goals.push(goal)
  return goal
}
/** It stays among the deleted ones. */
export function deleteGoal(goal: Goal, by: string, why: string) {
  const at = isoDateTime(now())
  goal.deleted = { by, at, why }
  goal.history.push({ at, by, what: `Meta excluída: ${why}` })
}
