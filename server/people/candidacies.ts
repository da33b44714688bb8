import { OrgaoSolicitanteRec } from '../../src/app/onboarding/contract.ts'
import { refuse } from '../runtime/answer.ts'
import { isoDateTime, now } from '../runtime/clock.ts'
import { collection } from '../runtime/store.ts'
import { agencies, type Person } from './people.ts'

/** What an agency wants somebody for who was approved in the entrance examination: each request to join has one. */
export interface Candidacy {
  /** The agency's code. */
  agency: string
  post: string
  postCode: number
  /** The examination, and the place that the person reached in it. */
  exam: string
  place: number
  /** When the person accepted the terms of the professional profile; empty until then. */
  profileTerm: string
}
const candidacies = collection<Candidacy>('ingresso')

export const addCandidacy = (person: Person, request: number, candidacy: Candidacy) =>
  candidacies.put(person.cpf, { ...candidacy, id: request })

/** All those of a person. */
export const candidaciesOf = ({ cpf }: Person) => candidacies.of(cpf)

/** The one of this request, if it is the person's own. */
export const candidacyOf = (person: Person, request: string | number) =>
  candidacies.get(person.cpf, Number(request)) ?? refuse('Solicitação de ingresso não encontrada.')

/** The agency that asks for the person, as `VRDA.OrgaoSolicitante` shows it. */
export function requestingBodyOf(person: Person, request: string | number) {
  const { agency } = candidacyOf(person, request)
  const { code, acronym, name } = Object.values(agencies).find(({ code }) => code === agency)!
  return OrgaoSolicitanteRec({ Codigo: code, Sigla: acronym, Nome: name })
}

/** The first acceptance counts. */
export function acceptProfileTerm(person: Person, request: string | number) {
  const candidacy = candidacyOf(person, request)
  if (!candidacy.profileTerm)
    candidacies.change(person.cpf, { ...candidacy, profileTerm: isoDateTime(now()) })
}
