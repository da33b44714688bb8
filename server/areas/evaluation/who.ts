import { type Caller, refuse } from '../../runtime/answer.ts'
import { cyclesOf, findCycle } from './calendar.ts'
import { begunBy } from './evaluations.ts'
import { isRated, ratedBy, type Servant } from './raters.ts'

/** The caller under the link in use, whom somebody rates there. */
export const servantOf = ({ person, link }: Pick<Caller, 'person' | 'link'>): Servant =>
  isRated(link) ? { person, link } : refuse('A avaliação de desempenho é para servidores em atividade.')

/** The caller's own evaluation in a cycle or, with its number, that of somebody whom they lead. */
export function subjectOf(caller: Caller, IdCiclo: string, IdAvaliacao: number) {
  const servant = servantOf(caller)
  if (!IdAvaliacao) return { servant, cycle: findCycle(servant.link, IdCiclo) }
  for (const cycle of cyclesOf(servant.link))
    for (const led of ratedBy(servant, 'CHEFIA', cycle.number))
      if (begunBy(led).some(({ id, cycle: own }) => id === IdAvaliacao && own === cycle.number))
        return { servant: led, cycle }
  return refuse('Esta avaliação não é de alguém da sua equipe.')
}
