import { collection, seed } from '../runtime/store.ts'
import { byName } from './people.ts'
import { taxpayerNamed } from './taxpayers.ts'

/** A health plan that is paid from a registration's pay. A new price is a new plan: old payslips keep the old one. */
export interface HealthPlan {
  operator: string
  name: string
  /** A month, for all who are in it. */
  price: number
  since: string
  until?: string
  /** The CPFs of the dependants who are in it. */
  dependants: string[]
}
/** By registration. */
export const healthPlans = collection<HealthPlan>('plano-saude')

/** The plan that a registration pays in a month like "2027-01". */
export const healthPlanOf = (registration: string, month: string) =>
  healthPlans
    .of(registration)
    .findLast(({ since, until = '9999' }) => since.slice(0, 7) <= month && month <= until)

seed('planos de saúde', () => {
  const add = (of: string, price: number, name: string, dependants: string[] = []) =>
    healthPlans.add(byName(of)!.links[0]!.registration, {
      operator: 'Vida Plena Saúde',
      name,
      price,
      since: '2021-03-01',
      dependants: dependants.map(name => taxpayerNamed(name).cpf),
    })
  add('Marina', 412.9, 'Essencial Família', ['Clara', 'Davi'])
  add('Antônio', 688.4, 'Essencial')
  add('Helena', 688.4, 'Essencial')
})
