import { ORDEM_JUDICIAL } from '../../../src/app/checks/site-contract.ts'
import * as complaints from '../../../src/areas/loans/complaints/contract.ts'
import * as contracts from '../../../src/areas/loans/contracts/contract.ts'
import * as deductions from '../../../src/areas/loans/deductions/contract.ts'
import * as lenders from '../../../src/areas/loans/lenders/contract.ts'
import * as margins from '../../../src/areas/loans/margins/contract.ts'
import * as statements from '../../../src/areas/loans/statements/contract.ts'
import { permit } from '../../frame/permissions.ts'
import { mayUseLoans } from '../../people/loans.ts'
import type { Person } from '../../people/people.ts'
import { mustConsentToLoans } from '../../people/terms.ts'
import { ServerFault } from '../../runtime/answer.ts'

const screens = [margins, contracts, statements, lenders, deductions, complaints]
  .flatMap(contract => Object.values(contract))
  .flatMap(declared => ('path' in declared ? declared.path.split('/').at(-1)! : []))

permit(screens, ({ link }) => mayUseLoans(link), 'As consignações não estão disponíveis para o seu vínculo.')

/** By order of a court, some people may not take on anything new. */
export function mustBeFree({ courtOrder }: Person) {
  if (courtOrder) throw new ServerFault(ORDEM_JUDICIAL.message, ORDEM_JUDICIAL.name)
}

export function mayAuthorise(person: Person) {
  mustBeFree(person)
  mustConsentToLoans(person)
}
