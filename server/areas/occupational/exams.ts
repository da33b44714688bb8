import { SituacaoConvocacaoExame } from '../../../src/areas/occupational/exam/records.ts'
import * as questionnaire from '../../../src/areas/occupational/questionnaire/contract.ts'
import { kindOf, permit } from '../../frame/permissions.ts'
import { dayOfStory } from '../../people/calendar.ts'
import { byName, type Link } from '../../people/people.ts'
import { refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { collection, type Kept, once } from '../../runtime/store.ts'
import { facts } from '../../session/facts.ts'

export const situations = {
  CONVOCADO: 'Convocado',
  CONFIRMADO: 'Confirmado',
  RECUSADO: 'Recusado',
  NAO_RESPONDIDO: 'Não respondido',
  CONCLUIDO: 'Concluído',
}
export interface Exam {
  start: string
  end: string
  state: keyof typeof situations
  /** The term was accepted. */
  term?: boolean
  /** Codes of the state and the municipality where the guides are used. */
  place?: { Estado: number; Municipio: number }
  /** The questionnaire is complete. */
  told?: boolean
}
/** By registration: each employer convokes its own. */
const exams = collection<Exam>('exame-periodico', 5100)

const BRASILIA = { Estado: 53, Municipio: 5300108 }
const samples: [name: string, from: number, days: number, exam: Omit<Exam, 'start' | 'end'>][] = [
  ['Marina', -375, 45, { state: 'CONCLUIDO', term: true, place: BRASILIA, told: true }],
  ['Marina', -10, 45, { state: 'CONFIRMADO', term: true, place: BRASILIA }],
  ['Paulo', -5, 45, { state: 'CONVOCADO' }],
  ['Sérgio', -75, 45, { state: 'CONVOCADO' }],
]
/** They stand as soon as anybody asks: what is due at a home when the sample data begin hangs on them. */
const plant = () =>
  once('exames', () => {
    for (const [name, from, days, exam] of samples)
      exams.add(byName(name)!.links[0]!.registration, {
        ...exam,
        start: dayOfStory(from),
        end: dayOfStory(from + days),
      })
  })

/** Whoever doesn't answer within the period has not answered. */
const asOfToday = (exam: Kept<Exam>): Kept<Exam> =>
  exam.state === 'CONVOCADO' && exam.end < today() ? { ...exam, state: 'NAO_RESPONDIDO' } : exam

/** The newest first. */
export function examsOf(link?: Link) {
  plant()
  return link ? exams.of(link.registration).map(asOfToday).reverse() : []
}
export const examOf = (link: Link | undefined, id: number) =>
  examsOf(link).find(exam => exam.id === id) ?? refuse('Este exame não está entre os seus.')
export const changeExam = (link: Link | undefined, exam: Kept<Exam>) => exams.change(link!.registration, exam)

export const convocationOf = (link?: Link) => examsOf(link).find(({ state }) => state === 'CONVOCADO')

permit(
  Object.values(questionnaire).flatMap(each => ('path' in each ? each.path.split('/').at(-1)! : [])),
  who => kindOf(who) === 'servidor',
  'O exame periódico é para servidores em atividade.',
)

const { Sim, Nao } = SituacaoConvocacaoExame
/** The answer to the newest convocation: last year's says nothing about this one. */
facts((_, link) => {
  const state = examsOf(link)[0]?.state
  const answers: Partial<Record<keyof typeof situations, number>> = { CONFIRMADO: Sim.Id, RECUSADO: Nao.Id }
  return {
    ExamePeriodicoPodeBloquear: state === 'CONVOCADO',
    ExamePeriodicoRespostaConvocacao: (state && answers[state]) ?? 0,
  }
})
