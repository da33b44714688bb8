import { CriarCurriculo } from '../../src/app/onboarding/contract.ts'
import type { Preenchimento } from '../../src/app/onboarding/filled.ts'
import { answerAction } from '../runtime/answer.ts'
import { isoDateTime, now } from '../runtime/clock.ts'
import { collection } from '../runtime/store.ts'
import type { Person } from './people.ts'

/** Curricula of the talent bank: a person has one or none. */
export interface Curriculum {
  created: string
}
export const curricula = collection<Curriculum>('curriculo', 5200)

export const curriculumOf = ({ cpf }: Person) => curricula.of(cpf)[0]

/** The person's curriculum, a new one where there is none. */
export const haveCurriculum = (person: Person) =>
  curriculumOf(person) ?? curricula.add(person.cpf, { created: isoDateTime(now()) })

/** How far the curriculum is filled in; the talent bank knows. */
export const curriculumFilled = (person: Person): Preenchimento =>
  curriculumOf(person) ? 'aguardando-pendencia' : 'aguardando-preenchimento'

answerAction(CriarCurriculo, (_, { person }) => ({ idCurriculo: haveCurriculum(person).id }))
