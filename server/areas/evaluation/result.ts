import type { Cycle } from './calendar.ts'
import { RATED } from './calendar.ts'
import { type Evaluation, evaluationOf, goalsOf, type Rating } from './evaluations.ts'
import { asPercent, factors } from './factors.ts'
import { type Role, ratersOf, type Servant, signsIn } from './raters.ts'
import { sampleRating } from './samples.ts'
import { weigh } from './weigh.ts'

/** All that was said of a servant in a cycle by those who rate them in it. */
export function ratingsOf(servant: Servant, cycle: Cycle, evaluation: Evaluation): Rating[] {
  const raters = ratersOf(servant, cycle.number)
  const leaders = raters.filter(({ role }) => role === 'CHEFIA')
  /** Some rate without a word from anybody here, and by today everybody has rated the cycles of the past. */
  const byItself = (role: Role, whoever: typeof raters) =>
    cycle.number < RATED || role === 'SUBORDINADO' || !whoever.some(({ rater }) => signsIn(rater))
  const said = (role: Role, by: string, whoever: typeof raters) => {
    const stored = evaluation.ratings.find(each => each.role === role && each.by === by)
    if (stored) return [stored]
    return byItself(role, whoever)
      ? [sampleRating(role, by, `${servant.link.registration} ${cycle.number}`, goalsOf(evaluation))]
      : []
  }
  return [
    ...said('CHEFIA', '', leaders),
    ...raters
      .filter(({ role }) => role !== 'CHEFIA')
      .flatMap(each => said(each.role, each.rater.link.registration, [each])),
  ]
}

const KINDS: { role: Role; of: string; weight: number }[] = [
  { role: 'CHEFIA', of: 'Chefia', weight: 3 },
  { role: 'PAR', of: 'Pares', weight: 1 },
  { role: 'AUTO', of: 'Autoavaliação', weight: 1 },
  { role: 'SUBORDINADO', of: 'Equipe', weight: 1 },
]

/** The mean stars that a factor has from some ratings; nothing where nobody has graded it. */
function starsIn(ratings: Rating[], factor: number) {
  const notes = ratings.flatMap(({ factors }) => factors[factor]?.note ?? [])
  return notes.length ? notes.reduce((sum, note) => sum + note, 0) / notes.length : undefined
}

/** A servant's result: means of means, down to what each person has said. */
export function resultOf(servant: Servant, cycle: Cycle, evaluation = evaluationOf(servant, cycle)) {
  const ratings = ratingsOf(servant, cycle, evaluation)
  const leader = ratings.find(({ role }) => role === 'CHEFIA')
  const goals = goalsOf(evaluation).map(goal => ({
    goal,
    value: leader?.goals[goal.id]?.note,
    weight: goal.weight,
  }))
  const reached = weigh(goals)
  const kinds = KINDS.map(kind => {
    const own = ratings.filter(({ role }) => role === kind.role)
    const lines = factors.map(factor => ({ factor, stars: starsIn(own, factor.id), weight: factor.weight }))
    const { total, shares } = weigh(
      lines.map(({ stars, weight }) => ({ weight, value: stars === undefined ? stars : asPercent(stars) })),
    )
    return {
      ...kind,
      name: `Fatores: ${kind.of.toLowerCase()}`,
      total,
      factors: lines.map((line, at) => ({ ...line, share: shares[at] })),
    }
  })
  const parts = [{ name: 'Metas', weight: 5, total: reached.total }, ...kinds]
  const whole = weigh(parts.map(({ total, weight }) => ({ value: total, weight })))
  return {
    total: whole.total,
    goals: goals.map((line, at) => ({ ...line, share: reached.shares[at] })),
    /** The factors in the eyes of each kind of rater. */
    kinds,
    factorsBy: (role: Role) => kinds.find(kind => kind.role === role)!.factors,
    parts: parts.map(({ name, weight, total }, at) => ({ name, weight, total, share: whole.shares[at] })),
  }
}
export type Result = ReturnType<typeof resultOf>
