import { latestOf } from '../../src/app/text/days.ts'
import { today } from '../runtime/clock.ts'
import { collection, type Kept, seed } from '../runtime/store.ts'
import { dateOf, lastClosed, monthOf } from './pay-months.ts'
import { byName, type Link } from './people.ts'

/** A loan that is deducted from a registration's pay, or will be once its servant agrees. */
export interface Loan {
  /** The lender's CNPJ, 14 digits. */
  lender: string
  number: string
  state: 'pending' | 'accepted' | 'rejected'
  signed: string
  /** What the lender pays out. */
  amount: number
  instalment: number
  of: number
  /** The month of the first instalment, like "2027-01". */
  first: string
  /** The first instalment comes later than usual. */
  grace?: boolean
  /** Instalments that the pay didn't bear, with the reason. */
  excluded?: Record<number, string>
}
/** By registration. */
export const loans = collection<Loan>('emprestimo', 300)

/** Loans are deducted from pay: who gets none, or only an intern's grant, has none. */
export const mayUseLoans = (link?: Link) => Boolean(link?.active) && link?.status !== 'Estagiário'

/** The month of its first instalment. What nobody has agreed to yet begins with the next payroll at the earliest. */
export const firstOf = ({ state, first }: Loan) =>
  state === 'pending' ? latestOf(first, dateOf(lastClosed() + 1)) : first

/** Which of its instalments a month (as `monthOf` counts) deducts; beyond 1 and the last, none. */
const numberIn = ({ first }: Loan, month: number) => month - monthOf(first) + 1
export const paidOf = (loan: Loan) => Math.min(loan.of, Math.max(0, numberIn(loan, lastClosed())))
export const isRunning = (loan: Loan) => loan.state === 'accepted' && paidOf(loan) < loan.of

/** The instalments that a month's pay bears. */
export const instalmentsIn = (registration: string, month: number) =>
  loans
    .of(registration)
    .filter(loan => loan.state === 'accepted')
    .map(loan => ({ ...loan, instalmentNumber: numberIn(loan, month) }))
    .filter(({ instalmentNumber, of }) => instalmentNumber > 0 && instalmentNumber <= of)

export const accept = (registration: string, loan: Kept<Loan>) =>
  loans.change(registration, { ...loan, state: 'accepted', first: firstOf(loan) })

seed('empréstimos', () => {
  const closed = lastClosed()
  const add = (of: string, at: number, loan: Omit<Loan, 'signed' | 'first'> & { paid: number }) => {
    const { paid, ...rest } = loan
    const first = closed - paid + 1
    const signed = loan.state === 'pending' ? today() : `${dateOf(first - 1)}-12`
    loans.add(byName(of)!.links[at]!.registration, { ...rest, signed, first: dateOf(first) })
  }
  const [planalto, horizonte, litoral, serra] = [
    '11222333000181',
    '21436587000156',
    '32547698000156',
    '43658709000191',
  ]
  const accepted = 'accepted' as const
  const pending = 'pending' as const
  add('Marina', 0, {
    lender: planalto,
    number: '20240618-07',
    state: accepted,
    amount: 24500,
    instalment: 538.2,
    of: 72,
    paid: 31,
  })
  add('Marina', 0, {
    lender: litoral,
    number: '884120',
    state: accepted,
    amount: 9200,
    instalment: 311.4,
    of: 36,
    paid: 90,
    excluded: { 14: 'Margem insuficiente no mês' },
  })
  add('Marina', 0, {
    lender: horizonte,
    number: 'H-5501938',
    state: pending,
    amount: 6000,
    instalment: 296.35,
    of: 24,
    paid: -1,
  })
  add('Marina', 0, {
    lender: serra,
    number: '70093315',
    state: pending,
    amount: 15000,
    instalment: 412.6,
    of: 60,
    paid: -4,
    grace: true,
  })
  add('Antônio', 0, {
    lender: horizonte,
    number: 'H-4410276',
    state: accepted,
    amount: 14800,
    instalment: 402.75,
    of: 48,
    paid: 40,
  })
  add('Sérgio', 0, {
    lender: litoral,
    number: '901377',
    state: pending,
    amount: 8000,
    instalment: 254.9,
    of: 48,
    paid: -1,
  })
})
