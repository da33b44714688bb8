import { type Caller, refuse } from '../../runtime/answer.ts'
import { findCycle } from './calendar.ts'
import { settledOf } from './contest/contests.ts'
import { evaluationWith } from './evaluations.ts'
import { isRated, roleOf, type Servant, servants } from './raters.ts'

/** The caller under the link in use, whom somebody rates there. */
export const servantOf = ({ person, link }: Pick<Caller, 'person' | 'link'>): Servant =>
  isRated(link) ? { person, link } : refuse('A avaliação de desempenho é para servidores em atividade.')

/** The evaluation with this id, or with this plan or goal, of somebody whom the caller rates as their leader. */
export function ledWith(caller: Pick<Caller, 'person' | 'link'>, id: number) {
  const leader = servantOf(caller)
  for (const servant of id ? servants : []) {
    const found = evaluationWith(servant, id)
    if (found && roleOf(leader, servant, found.cycle.number) === 'CHEFIA')
      return { leader, servant, cycle: found.cycle, evaluation: settledOf(servant, found.cycle) }
  }
  return refuse('Esta avaliação não é de alguém da sua equipe.')
}

/** The caller's own evaluation in a cycle or, with its number, that of somebody whom they lead. */
export function subjectOf(caller: Caller, IdCiclo: string, IdAvaliacao: number) {
  if (IdAvaliacao) return ledWith(caller, IdAvaliacao)
  const servant = servantOf(caller)
  return { servant, cycle: findCycle(servant.link, IdCiclo) }
}
