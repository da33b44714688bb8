import type { AvaliacoesFatoresDtoRec } from '../../../src/areas/evaluation/records/factors.ts'
import { refuse } from '../../runtime/answer.ts'
import type { Evaluation, Rating } from './evaluations.ts'
import { factors, isStars } from './factors.ts'
import type { Role } from './raters.ts'

/** The factors with the grades of one rating; without a grade their note is 0. */
export const asGraded = (rating: Rating | undefined) =>
  factors.map(({ id, name, about }) => ({
    idAvaliacaoFator: id,
    Nome: name,
    Descricao: about,
    notaFator: rating?.factors[id]?.note ?? 0,
    justificativaFator: rating?.factors[id]?.why ?? '',
  }))

/** The stars that a call brings; a factor without any is left out. */
export function gradesIn(sent: AvaliacoesFatoresDtoRec[]): Rating['factors'] {
  const grades = sent.filter(({ notaFator }) => notaFator !== 0)
  if (
    !grades.every(
      ({ idAvaliacaoFator, notaFator }) =>
        isStars(notaFator) && factors.some(({ id }) => id === idAvaliacaoFator),
    )
  )
    refuse('Avalie cada fator com uma a cinco estrelas.')
  return Object.fromEntries(
    grades.map(({ idAvaliacaoFator, notaFator, justificativaFator }) => [
      idAvaliacaoFator,
      { note: notaFator, why: justificativaFator.trim() },
    ]),
  )
}

/** Adds notes to somebody's rating, or puts them in place of those that it had. */
export function grade(
  { ratings }: Evaluation,
  role: Role,
  by: string,
  { goals = {}, factors = {} }: Partial<Pick<Rating, 'goals' | 'factors'>>,
) {
  let own = ratings.find(each => each.role === role && each.by === by)
  if (!own) {
    own = { role, by, goals: {}, factors: {} }
    ratings.push(own)
  }
  Object.assign(own.goals, goals)
  Object.assign(own.factors, factors)
}
