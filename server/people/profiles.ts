import type { Preenchimento } from '../../src/app/onboarding/filled.ts'
import { isoDateTime, now } from '../runtime/clock.ts'
import { collection } from '../runtime/store.ts'
import type { Person } from './people.ts'

/** The professional profile that a candidate answers for each request to join: a value by question. */
interface Profile {
  answers: Record<number, number>
  /** When it was sent; empty until then. */
  sent: string
}
const profiles = collection<Profile>('perfil-profissional')

export const profileOf = ({ cpf }: Person, request: number) =>
  profiles.get(cpf, request) ?? { id: request, answers: {}, sent: '' }

export function answerProfile(person: Person, request: number, answers: Profile['answers']) {
  const profile = profileOf(person, request)
  profiles.put(person.cpf, { ...profile, answers: { ...profile.answers, ...answers } })
}
export const sendProfile = (person: Person, request: number) =>
  profiles.put(person.cpf, { ...profileOf(person, request), sent: isoDateTime(now()) })

/** How far it is answered. */
export function profileFilled(person: Person, request: number): Preenchimento {
  const { answers, sent } = profileOf(person, request)
  if (sent) return 'completo'
  return Object.keys(answers).length ? 'aguardando-pendencia' : 'aguardando-preenchimento'
}
