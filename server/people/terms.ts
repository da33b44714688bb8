import { refuse } from '../runtime/answer.ts'
import { isoDateTime, now } from '../runtime/clock.ts'
import { collection } from '../runtime/store.ts'
import type { Person } from './people.ts'

export interface Answer {
  version: string
  /** "2027-01-04T10:32:05" */
  at: string
  agreed: boolean
  /** What servants agree to besides. */
  chat: boolean
  loans: boolean
  web: boolean
  /** When the person took it back. */
  withdrawn?: string
}
/** What people answered to the terms of use, the newest last. */
const answers = collection<Answer>('termo-de-uso')

/** Servants, retired people, pensioners and interns have terms of their own. */
type Who = Pick<Person, 'cpf' | 'external'>
export const hasServantTerms = (person: Who) => !person.external
export const presentVersion = (person: Who) => (hasServantTerms(person) ? '4' : '1')

export const answersOf = ({ cpf }: Who) => answers.of(cpf)
const presentAnswer = (person: Person) =>
  answersOf(person)
    .filter(({ version, withdrawn }) => version === presentVersion(person) && !withdrawn)
    .at(-1)

/**
 * Whose latest answer is of a kind. Who has ever agreed on a phone agrees there; only in a browser agrees whoever never
 * answered on a phone.
 */
export function answeredBy<P extends Who>(people: P[], kind: 'phone' | 'browser' | 'refused') {
  return people.filter(person => {
    const all = answersOf(person)
    const latest = all.at(-1)
    if (!latest || latest.withdrawn) return false
    if (kind === 'refused') return !latest.agreed && !latest.web
    return latest.agreed && all.some(({ web }) => !web) === (kind === 'phone')
  })
}

/** What the person agrees to at present. */
export function consentsOf(person: Person) {
  const { agreed = false, chat = false, loans = false } = presentAnswer(person) ?? {}
  return {
    IsAceitouAPP: agreed,
    IsAceitouChatbot: agreed && chat,
    IsAceitouConsignacoes: agreed && loans,
  }
}

export const answerTerms = (person: Who, answer: Partial<Answer>) =>
  answers.add(person.cpf, {
    version: presentVersion(person),
    at: isoDateTime(now()),
    agreed: true,
    chat: false,
    loans: false,
    web: true,
    ...answer,
  })

/** The answer stays in the history. */
export function withdrawTerms(person: Person, id: number) {
  const answer = answers.get(person.cpf, id)
  // Another tab has withdrawn it, as it should be.
  if (answer?.withdrawn) return
  if (!answer?.agreed) return refuse('Este aceite não está mais em vigor.')
  for (const agreed of answersOf(person).filter(({ agreed, withdrawn }) => agreed && !withdrawn))
    answers.change(person.cpf, { ...agreed, withdrawn: isoDateTime(now()) })
}

/** Refuses whoever has not agreed to have payroll loans handled by the app. */
export function mustConsentToLoans(person: Person) {
  if (hasServantTerms(person) && !consentsOf(person).IsAceitouConsignacoes)
    refuse('Para continuar, aceite os termos de uso para Consignações no Mirtal.')
}
