/*
 * Builds one list of everything that is taken from a person's pay by consignment, in the shape
 * that the app shows. Accepted loans come from the loan store with their instalments worked out;
 * the other deductions are read back from payslip lines and grouped into contracts. Both kinds
 * also carry a plain amount and a since beside the formatted texts, so that margins can add them
 * up. Nothing is stored here: each call works the list out again.
 */
import { formatMoney, formatMonth } from '../../../src/app/text/formats.ts'
import { ContratoItemRec, ParcelaItemRec } from '../../../src/areas/loans/records.ts'
import { healthPlanOf, healthPlans } from '../../people/health.ts'
import { isRunning, type Loan, loans, paidOf } from '../../people/loans.ts'
import { dateOf, lastClosed, monthOf } from '../../people/pay-months.ts'
import { pensionRequestsOf } from '../../people/pension.ts'
import type { Link } from '../../people/people.ts'
import type { Kept } from '../../runtime/store.ts'
import { otherDeductionsOf } from '../pay/payroll.ts'
import { consigneeOf, PENSION } from './consignees.ts'

/** "2025/03": as text it sorts by age. */
const asMes = (month: number) => dateOf(month).replace('-', '/')
const nameOf = (cnpj: string | number) => consigneeOf(cnpj)?.Nome ?? ''

/**
 * One item for each instalment, paid or not. With 3 of 12 paid, the items at 0, 1 and 2 are
 * "Descontada" and "4/12" is the first "A descontar". A reason for exclusion wins over both.
 */
function instalmentsOf(loan: Kept<Loan>) {
  const paid = paidOf(loan)
  return Array.from({ length: loan.of }, (_, at) => {
    // The excluded reasons are keyed by the number of the instalment, which begins at 1, while at
    // begins at 0.
    const MotivoExclusao = loan.excluded?.[at + 1] ?? ''
    return ParcelaItemRec({
      Mes: asMes(monthOf(loan.first) + at),
      Valor: formatMoney(loan.instalment),
      Numero: `${at + 1}/${loan.of}`,
      Situacao: MotivoExclusao ? 'Excluída' : at < paid ? 'Descontada' : 'A descontar',
      MotivoExclusao,
    })
  })
}
const asContrato = (loan: Kept<Loan>) => ({
  since: `${loan.signed}T10:00:00`,
  amount: loan.instalment,
  ...ContratoItemRec({
    Cnpj: Number(loan.lender),
    NomeConsignatario: nameOf(loan.lender),
    Numero: loan.number,
    Rubrica: 'Empréstimo consignado',
    ValorRubrica: formatMoney(loan.instalment),
    Andamento: isRunning(loan) ? `${paidOf(loan)} de ${loan.of} parcelas pagas` : 'Quitado',
    IsAtivo: isRunning(loan),
    Parcelas: instalmentsOf(loan),
  }),
})
/** The loans that a person has agreed to, the newest first. */
export const loanContractsOf = ({ registration }: Link) =>
  loans
    .of(registration)
    .filter(({ state }) => state === 'accepted')
    .sort((a, b) => b.signed.localeCompare(a.signed))
    .map(asContrato)

/** Who takes a line of the payslip in a month, and since when: payslips don't go back that far. */
const takers: Record<string, (link: Link, month: string) => { cnpj: string; since?: string } | undefined> = {
  'Plano de saúde': ({ registration }, month) => {
    // The plan is looked up for the month of the line, not for today, so older lines keep the
    // operator of their time.
    const cnpj = healthPlanOf(registration, month)?.cnpj ?? ''
    return { cnpj, since: healthPlans.of(registration).find(plan => plan.cnpj === cnpj)?.since }
  },
  'Previdência complementar': link => ({ cnpj: PENSION, since: pensionRequestsOf(link)[0]?.day }),
}
const takerOf = (link: Link, { name, month }: { name: string; month: number }) =>
  takers[name]?.(link, dateOf(month)) ?? { cnpj: '' }
/** Whatever else the payslips deduct with the person's leave: who changes the operator of a plan has two contracts. */
export function deductionContractsOf(link: Link) {
  // Grouping keeps the order of the lines, and the steps below need it to run from the newest
  // month to the oldest.
  const lines = Object.groupBy(otherDeductionsOf(link), line => `${line.name} ${takerOf(link, line).cnpj}`)
  return Object.values(lines).map((months = []) => {
    const newest = months[0]!
    const Rubrica = newest.name
    // A deduction has no state of its own: it is active as long as the last closed payroll still
    // bears it.
    const IsAtivo = newest.month === lastClosed()
    const { cnpj, since } = takerOf(link, newest)
    // Without a known start, the contract begins on the first day of the oldest month that bears
    // it.
    return {
      since: `${since ?? `${dateOf(months.at(-1)!.month)}-01`}T00:00:00`,
      amount: newest.amount,
      ...ContratoItemRec({
        Cnpj: Number(cnpj),
        NomeConsignatario: nameOf(cnpj),
        Numero: `${link.registration.slice(5)}-${consigneeOf(cnpj)?.Codigo}`,
        Rubrica,
        ValorRubrica: formatMoney(newest.amount),
        Andamento: IsAtivo ? 'Descontado todo mês' : `Até ${formatMonth(dateOf(newest.month))}`,
        IsAtivo,
        Parcelas: months
          .map(({ month, amount }) =>
            ParcelaItemRec({ Mes: asMes(month), Valor: formatMoney(amount), Situacao: 'Descontada' }),
          )
          .reverse(),
      }),
    }
  })
}

export const consignationsOf = (link: Link) => [...loanContractsOf(link), ...deductionContractsOf(link)]
/** One of them, by its key. */
export const consignationOf = (link: Link, { Cnpj, Numero }: { Cnpj: number; Numero: string }) =>
  consignationsOf(link).find(contrato => contrato.Cnpj === Cnpj && contrato.Numero === Numero)
