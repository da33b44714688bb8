import { formatMonth } from '../../src/app/text/formats.ts'
import { collection, type Kept, seed } from '../runtime/store.ts'
import { everybody } from './colleagues.ts'
import { nextPaid } from './pay-months.ts'

// What each registration receives besides its pay, by its first and last day. Payslips read it here, and so does whoever
// asks people to confirm their benefits.

interface Period {
  since: string
  until?: string
}
const inForce =
  (month: string) =>
  ({ since, until = '9999' }: Period) =>
    since.slice(0, 7) <= month && month <= until

/** One entry for each time that somebody has opted for it. */
export const mealAllowances = collection<Period>('auxilio-alimentacao')
export const mealAllowanceIn = (registration: string, month: string) =>
  mealAllowances.of(registration).findLast(inForce(month))
/** What the meal allowance pays in a month like "2027-01". */
export const mealAmount = (month: string) => (month < '2025-12' ? 1000 : 1175)

interface TransportAllowance extends Period {
  /** What the rides cost in a month, and what the person bears of it. */
  amount: number
  share: number
  /** The request by which it was granted, which holds the rides. */
  request: number
}
/** A change is a new entry: old payslips keep what they have paid. */
export const transportAllowances = collection<TransportAllowance>('auxilio-transporte')
export const transportAllowanceIn = (
  registration: string,
  month: string,
): Kept<TransportAllowance> | undefined => transportAllowances.of(registration).findLast(inForce(month))

/** What comes with every pay while the work endangers somebody's health: a share of the basic pay. */
interface Addition extends Period {
  name: string
  share: number
}
export const additions = collection<Addition>('adicional')
export const additionIn = (registration: string, month: string) =>
  additions.of(registration).findLast(inForce(month))

/** Who could retire and stays gets back what is taken for the pension. */
export const retentions = collection<Period>('abono-permanencia')
export const isRetained = (registration: string, month: string) =>
  retentions.of(registration).some(inForce(month))

/** What is paid once: an amount, or a share of a month's pay. Some of it is taxed as pay is. */
interface SinglePayment {
  month: string
  name: string
  share?: number
  amount?: number
  taxed?: boolean
}
export const singlePayments = collection<SinglePayment>('pagamento-unico')
/** What the message says of a request that brings one. */
export const withNextPay = () => `O valor vem com o contracheque de ${formatMonth(nextPaid())}.`
export const payOnce = (
  registration: string,
  name: string,
  what: Pick<SinglePayment, 'share' | 'amount' | 'taxed'>,
) => singlePayments.add(registration, { month: nextPaid(), name, ...what })

/** Who worked before the story begins has the meal allowance, with two exceptions to try the others. */
const WITHOUT_MEALS = '412310822619'
const MEALS_ENDED: Record<string, string> = { '262711876540': '2026-09-30' }
seed('auxílios', () => {
  for (const { registration, status, since } of everybody.flatMap(({ links }) => links))
    if (['Ativo', 'Desligado'].includes(status) && registration !== WITHOUT_MEALS)
      mealAllowances.add(registration, { since, until: MEALS_ENDED[registration] })
})
