import { inView } from '../../../people/team.ts'
import { type Caller, refuse } from '../../../runtime/answer.ts'
import { together } from '../../../runtime/store.ts'
import { type Cycle, cyclesOf } from '../calendar.ts'
import { settledOf } from '../contest/contests.ts'
import { type Evaluation, goalsOf } from '../evaluations.ts'
import { factors } from '../factors.ts'
import { floatingIn, isCeded, ledBy, type Servant, unitOf } from '../raters.ts'
import { ratingsOf } from '../result.ts'
import { servantOf } from '../who.ts'

export interface Led {
  servant: Servant
  cycle: Cycle
  evaluation: Evaluation
}
const byName = ({ person: one }: Servant, { person: other }: Servant) =>
  one.name.localeCompare(other.name, 'pt-BR')

/** What a leader has yet to say of somebody in a cycle, and how much they have said. */
export function progressOf({ servant, cycle, evaluation }: Led) {
  const goals = isCeded(servant) ? [] : goalsOf(evaluation)
  const own = ratingsOf(servant, cycle, evaluation).find(({ role }) => role === 'CHEFIA')
  const noted =
    goals.filter(({ id }) => own?.goals[id]).length + factors.filter(({ id }) => own?.factors[id]).length
  const all = goals.length + factors.length
  return { own, goals, noted, all, isDone: noted === all }
}

const evaluationsOf = (servants: Servant[], cycle: Cycle): Led[] =>
  together(() =>
    servants.toSorted(byName).map(servant => ({ servant, cycle, evaluation: settledOf(servant, cycle) })),
  )
/** Whom the caller rates in a cycle, of the unit in view and those below it, and whom they have taken into it there. */
export function ledIn(caller: Caller, cycle: Cycle) {
  const { shown } = inView(caller)
  const isShown = (servant: Servant) => {
    const floats = floatingIn(servant, cycle.number)
    const code = floats?.unit ?? unitOf(servant, cycle).code
    return shown.some(unit => unit.code === code)
  }
  const led = ledBy(servantOf(caller), cycle.number)
  return evaluationsOf(
    led.filter(servant => !isCeded(servant) && isShown(servant)),
    cycle,
  )
}
export function cededIn(caller: Pick<Caller, 'person' | 'link'>, cycle: Cycle) {
  return evaluationsOf(ledBy(servantOf(caller), cycle.number).filter(isCeded), cycle)
}

/** How far the leader has come with them. Those who are ceded agree on no goals. */
export const asProgress = (team: Led[]) => ({
  Total: team.length,
  ComMetas: team.filter(({ servant, evaluation }) => isCeded(servant) || goalsOf(evaluation).length).length,
  Avaliados: team.filter(led => progressOf(led).isDone).length,
})
/** How many still lack what the phase is for. */
export function waitingIn(cycle: Cycle, team: Led[]) {
  const { Total, ComMetas, Avaliados } = asProgress(team)
  if (cycle.phase.code === 'METAS') return Total - ComMetas
  return cycle.phase.code === 'AVALIACAO' ? Total - Avaliados : 0
}

/** The cycle to which an evaluation process belongs. */
export const cycleOfProcess = (caller: Caller, process: number) =>
  cyclesOf(servantOf(caller).link).find(cycle => cycle.process === process) ??
  refuse('Este ciclo de avaliação não é do vínculo em uso.')

// What team management asks.
/** Whether the agency of the link evaluates performance. */
export const isEvaluated = ({ link }: Pick<Caller, 'link'>) => Boolean(link && cyclesOf(link).length)
export const leadsCeded = (caller: Pick<Caller, 'person' | 'link'>) =>
  cyclesOf(servantOf(caller).link).some(cycle => ledBy(servantOf(caller), cycle.number).some(isCeded))
