import { CheckLoans, GetSiteProperties } from '../../src/app/checks/site-contract.ts'
import { mayUseLoans } from '../people/loans.ts'
import type { Person } from '../people/people.ts'
import { presentVersion } from '../people/terms.ts'
import { answer, ServerFault } from '../runtime/answer.ts'

/** The settings of the app, as one person gets them. */
export const siteProperties = (person: Person) => ({
  VersaoTermoUso: presentVersion(person),
  ImpedimentosJudiciais: person.courtOrder ? [person.cpf] : [],
})
answer(GetSiteProperties, (_, { person }) => ({ SiteProperties: siteProperties(person) }))

answer(CheckLoans, (_, { link }) => {
  if (!mayUseLoans(link)) throw new ServerFault('As consignações não estão disponíveis para o seu vínculo.')
  return {}
})
