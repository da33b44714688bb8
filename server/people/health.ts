import { CONVENIO, type Modalidade, mesDoPlano, PARTICULAR } from '../../src/areas/health-plan/month.ts'
import { collection, seed } from '../runtime/store.ts'
import { dayOfStory } from './calendar.ts'
import { operatorNamed } from './health-operators.ts'
import { dateOf, monthOf } from './pay-months.ts'
import { byName } from './people.ts'
import { taxpayerNamed } from './taxpayers.ts'

/** A health plan that is paid from a registration's pay. Whatever changes is a new plan: old payslips keep the old one. */
interface HealthPlan {
  modality: Modalidade
  operator: string
  cnpj: string
  /** The operator's number with the regulator; an institution outside it has none. */
  ans: string
  /** The plan's own number, and its name. */
  number: string
  name: string
  /** What the holder pays a month, and each dependant by CPF. */
  fee: number
  dependants: { cpf: string; fee: number /** When a birth brought them in. */; entered?: string }[]
  since: string
  /** The last month in which it holds. */
  until?: string
  /** From one month on nothing came back, until the payment was proved. */
  suspended?: { since: string; until?: string; year: string }
  /** The years whose payment was proved. */
  proved: string[]
}
/** By registration. */
export const healthPlans = collection<HealthPlan>('saude-suplementar')

/** The plan that a registration pays in a month like "2027-01". */
export const healthPlanOf = (registration: string, month: string) =>
  healthPlans
    .of(registration)
    .findLast(({ since, until = '9999' }) => since.slice(0, 7) <= month && month <= until)

/** The plan that was granted last, also when it only begins: changes build on it. */
export const latestHealthPlanOf = (registration: string, month: string) =>
  healthPlans
    .of(registration)
    .findLast(({ since, until = '9999' }) => month <= until && since.slice(0, 7) <= until)

const isSuspendedIn = ({ suspended }: HealthPlan, month: string) =>
  Boolean(suspended && suspended.since <= month && month < (suspended.until ?? '9999'))

/** What a plan costs a month, and what comes back of it. */
export function healthCostOf(plan: HealthPlan | undefined, month: string) {
  if (!plan) return { price: 0, refund: 0 }
  const fees = [plan.fee, ...plan.dependants.map(({ fee }) => fee)]
  const { Mensalidade: price, Ressarcimento } = mesDoPlano(plan.modality, fees)
  return { price, refund: isSuspendedIn(plan, month) ? 0 : Ressarcimento }
}

/** From this month on the registration has this plan or, without one, none. One that is about to end still does. */
export function changeHealthPlan(registration: string, first: string, plan?: Omit<HealthPlan, 'since'>) {
  const before = dateOf(monthOf(first) - 1)
  for (const old of healthPlans.of(registration))
    if ((old.until ?? '9999') > before) healthPlans.change(registration, { ...old, until: before })
  if (plan) healthPlans.add(registration, { ...plan, since: `${first}-01` })
}
seed('planos de saúde suplementar', () => {
  const add = (
    of: string,
    operatorName: string,
    planName: string,
    fee: number,
    more: Partial<HealthPlan> = {},
    link = 0,
  ) => {
    const { name: operator, cnpj, ans, plans } = operatorNamed(operatorName)!
    const { number = '', name = planName } = plans.find(({ name }) => name === planName) ?? {}
    const plan = { modality: PARTICULAR, operator, cnpj, ans, number, name, fee, dependants: [], proved: [] }
    healthPlans.add(byName(of)!.links[link]!.registration, {
      ...plan,
      since: '2021-03-01',
      ...more,
    } as HealthPlan)
  }
  const [clara, davi] = ['Clara', 'Davi'].map(name => taxpayerNamed(name).cpf) as [string, string]
  const children = [
    { cpf: clara, fee: 118.45 },
    { cpf: davi, fee: 96.35 },
  ]
  const thisYear = Number(dayOfStory(0).slice(0, 4))
  const until = (last: number) =>
    Array.from({ length: Math.max(0, last - 2020) }, (_, at) => String(2021 + at))
  // Last year's payment is still to be proved.
  const proved = until(thisYear - 2)
  add('Marina', 'Vida Plena Saúde', 'Essencial Família', 198.1, { dependants: children, proved })
  add('Antônio', 'Vida Plena Saúde', 'Essencial', 688.4, { modality: CONVENIO })
  add('Helena', 'Vida Plena Saúde', 'Essencial', 688.4, { proved })
  add('Lúcia', 'Caixa de Assistência do Patrimônio', 'Plano Acervo', 742.6, { proved })
  const suspended = { since: dateOf(monthOf(dayOfStory(0)) - 2), year: String(thisYear - 2) }
  add(
    'Lúcia',
    'Caixa de Assistência dos Servidores da Educação',
    'Plano Mestre',
    318.9,
    { suspended, proved: until(thisYear - 3) },
    1,
  )
})
