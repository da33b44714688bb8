import { CheckLoans, GetSiteProperties } from '../../src/app/checks/site-contract.ts'
import type { Link, Person } from '../people/people.ts'
import { presentVersion } from '../people/terms.ts'
import { answer, ServerFault } from '../runtime/answer.ts'

/** The settings of the app, as one person gets them. */
export const siteProperties = (person: Person) => ({
  VersaoTermoUso: presentVersion(person),
  ImpedimentosJudiciais: person.courtOrder ? [person.cpf] : [],
  ExibirPopupAssedioDiscriminacao: !person.external,
})
answer(GetSiteProperties, (_, { person }) => ({ SiteProperties: siteProperties(person) }))

/** Loans are deducted from pay: who gets none, or only an intern's grant, has none. */
const mayUseLoans = (link?: Link) => Boolean(link?.active) && link?.status !== 'Estagiário'
answer(CheckLoans, (_, { link }) => {
  if (!mayUseLoans(link)) throw new ServerFault('As consignações não estão disponíveis para o seu vínculo.')
  return {}
})
