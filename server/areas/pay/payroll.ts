import { FOLHA_13, FOLHA_MENSAL, latest } from '../../../src/areas/pay/payslip.ts'
import { ALIMONY, alimonyIn } from '../../people/alimony.ts'
import {
  additionIn,
  isRetained,
  mealAllowanceIn,
  mealAmount,
  singlePayments,
  transportAllowanceIn,
} from '../../people/allowances.ts'
import { positionAt, stepAt } from '../../people/career.ts'
import { ownerOf } from '../../people/colleagues.ts'
import { dependantsFor } from '../../people/family.ts'
import { healthCostOf, healthPlanOf } from '../../people/health.ts'
import { lastDayOf } from '../../people/last-day.ts'
import { servedUntil } from '../../people/link-facts.ts'
import { instalmentsIn } from '../../people/loans.ts'
import { closePayrolls, dateOf, lastClosed, monthOf, whenPayrollsClose } from '../../people/pay-months.ts'
import { countsForPension, isComplementary, planOf } from '../../people/pension.ts'
import type { Link } from '../../people/people.ts'
import { keepMonths, type Payslip, payslips } from './closed.ts'
import { lawsuitsPaying } from './lawsuits.ts'
import { ALLOWANCE, AUTHORISED, COMPULSORY, type Line, line, OCCASIONAL, PERMANENT, sum } from './lines.ts'
import { cents, FROM_65_ON, incomeTax, pensionCeiling, pensionContribution } from './taxes.ts'
import { bringsHalfOf13th, takenBack, vacationPay } from './vacation-pay.ts'

const JUNE = 5
const DECEMBER = 11

const LOAN = 'Empréstimo consignado'
/** What helps to pay for each child's day care. */
const CHILD_CARE = 484.9
const CONTRIBUTION = 'Contribuição previdenciária'
const HALF_OF_13TH = 'Adiantamento do 13º salário'

interface Post {
  start: number
  bonus?: [name: string, share: number]
}
const posts: Record<string, Post> = {
  'Analista de Políticas Públicas': { start: 4840, bonus: ['Gratificação de desempenho', 0.45] },
  'Professora do Magistério Superior': { start: 3630, bonus: ['Retribuição por titulação', 0.6] },
  'Técnico em Regulação': { start: 3180, bonus: ['Gratificação de desempenho', 0.4] },
  'Agente Administrativo': { start: 2410, bonus: ['Gratificação de desempenho', 0.4] },
  'Assistente em Administração': { start: 2650, bonus: ['Incentivo à qualificação', 0.3] },
  'Pensão civil': { start: 4120 },
}
const otherPost: Post = { start: 4410, bonus: ['Gratificação de desempenho', 0.4] }

/** What is particular to one registration. */
interface Own {
  role?: number
  /** Months in which the person teaches a course of the government's school. */
  teaches?: number[]
}
const own: Record<string, Own> = {
  '170001234567': { role: 1840.5, teaches: [2, 7, 9] },
  '412310822619': { role: 3890.2 },
}

/** What is earned in every month of the year. */
function regular(link: Link, month: number): Line[] {
  if (link.status === 'Estagiário')
    return [line('Bolsa-estágio', 1125.69, ALLOWANCE), line('Auxílio-transporte', 220, ALLOWANCE)]
  const { role } = own[link.registration] ?? {}
  const ofRole = role ? [line('Função comissionada', role, PERMANENT)] : []
  // The own agency goes on paying whoever is on loan; the other one pays the function.
  if (link.onLoanFrom) return ofRole
  const { start, bonus } = posts[link.post] ?? otherPost
  const raises = 1.045 ** (Math.floor(month / 12) - 2024)
  const pension = link.status === 'Pensionista'
  const basic = cents(start * raises * (pension ? 1 : 1.03 ** stepAt(link, month)))
  return [
    line(
      pension ? 'Pensão civil' : link.status === 'Aposentado' ? 'Provento básico' : 'Vencimento básico',
      basic,
      PERMANENT,
    ),
    ...(bonus ? [line(bonus[0], basic * bonus[1], PERMANENT)] : []),
    ...ofRole,
  ]
}

const isDrawing = ({ status }: Link) => status === 'Aposentado' || status === 'Pensionista'
const isFrom65On = (link: Link, month: number) =>
  isDrawing(link) && monthOf(ownerOf(link.registration)?.birth ?? '') + 65 * 12 <= month
/** What is free of tax in a month's pension because of the person's age. */
export const freeByAge = (link: Link, month: number): number => (isFrom65On(link, month) ? FROM_65_ON : 0)

function deductions(link: Link, month: number, income: Line[], exclusive = false): Line[] {
  const date = dateOf(month)
  const draws = isDrawing(link)
  const base = sum(
    income.filter(({ Nome }) => countsForPension(link, Nome, date)),
    PERMANENT,
  )
  // In the complementary regime one is insured up to the ceiling.
  const limited = !draws && isComplementary(link, date)
  const contribution = pensionContribution(date, limited ? Math.min(base, pensionCeiling(date)) : base, draws)
  const plan = planOf(link, date)
  const savings = plan ? cents((plan.salary * plan.percent) / 100) : 0
  const alimony = exclusive ? 0 : alimonyIn(link.registration, date)
  const tax = incomeTax(date, {
    income: sum(income, PERMANENT, OCCASIONAL),
    untaxed: contribution + savings + alimony,
    dependants: dependantsFor('1', link.registration, date),
    from65On: isFrom65On(link, month),
  })
  return [
    line(CONTRIBUTION, contribution, COMPULSORY),
    line('Previdência complementar', savings, AUTHORISED),
    line('Imposto de renda', tax, COMPULSORY),
    line(ALIMONY, alimony, COMPULSORY),
    ...(exclusive
      ? []
      : [
          line('Plano de saúde', healthCostOf(healthPlanOf(link.registration, date), date).price, AUTHORISED),
          ...instalmentsIn(link.registration, month).map(({ instalmentNumber, of, instalment }) =>
            line(`${LOAN} ${instalmentNumber}/${of}`, instalment, AUTHORISED),
          ),
        ]),
  ].filter(({ Valor }) => Valor > 0)
}

const payslip = (
  link: Link,
  month: number,
  kind: number,
  Rendimentos: Line[],
  Descontos: Line[],
): Payslip => ({
  Ano: Math.floor(month / 12),
  Mes: (month % 12) + 1,
  IdTipoFolha: kind,
  TipoFolha: kind === FOLHA_13 ? '13º salário' : 'Mensal',
  Previa: false,
  Previa13: false,
  Rendimentos,
  Descontos,
  Unidade: link.unit.name,
  Cargo: link.post,
  Funcao: link.role,
  ...positionAt(link, dateOf(month)),
})

/** What was granted to be paid once, in this month. */
const paidOnce = (link: Link, month: number) =>
  singlePayments
    .of(link.registration)
    .filter(payment => payment.month === dateOf(month))
    .map(({ name, share = 0, amount = 0, taxed }) =>
      line(name, amount + sum(regular(link, month), PERMANENT) * share, taxed ? OCCASIONAL : ALLOWANCE),
    )

/** How much of a year's thirteenth salary has been paid in advance. */
const advanced = (payslips: Payslip[], month: number) =>
  payslips
    .filter(({ Ano }) => Ano === Math.floor(month / 12))
    .flatMap(({ Rendimentos }) => Rendimentos)
    .reduce((sum, { Nome, Valor }) => sum + (Nome === HALF_OF_13TH ? Valor : 0), 0)

function monthly(link: Link, month: number, earlier: Payslip[]) {
  const income = regular(link, month)
  const { teaches } = own[link.registration] ?? {}
  const { refund } = healthCostOf(healthPlanOf(link.registration, dateOf(month)), dateOf(month))
  const transport = transportAllowanceIn(link.registration, dateOf(month))
  const addition = additionIn(link.registration, dateOf(month))
  const pay = sum(income, PERMANENT)
  income.push(...vacationPay(link, month, pay, earlier))
  if (addition) income.push(line(addition.name, (income[0]?.Valor ?? 0) * addition.share, OCCASIONAL))
  if (isRetained(link.registration, dateOf(month))) {
    const taken = deductions(link, month, income).find(({ Nome }) => Nome === CONTRIBUTION)
    income.push(line('Abono de permanência', taken?.Valor ?? 0, OCCASIONAL))
  }
  if (teaches?.includes(month % 12)) income.push(line('Gratificação por curso ministrado', 684.3, OCCASIONAL))
  for (const { rubrica, valor } of lawsuitsPaying(link.registration, dateOf(month)))
    income.push(line(rubrica, valor, OCCASIONAL))
  if (mealAllowanceIn(link.registration, dateOf(month)))
    income.push(line('Auxílio-alimentação', mealAmount(dateOf(month)), ALLOWANCE))
  const children = dependantsFor('4', link.registration, dateOf(month))
  if (children) income.push(line('Assistência pré-escolar', children * CHILD_CARE, ALLOWANCE))
  if (transport) income.push(line('Auxílio-transporte', transport.amount, ALLOWANCE))
  income.push(...paidOnce(link, month))
  if (refund) income.push(line('Ressarcimento do plano de saúde', refund, ALLOWANCE))
  const descontos = [...deductions(link, month, income), ...takenBack(month, earlier)]
  if (transport) descontos.push(line('Participação no auxílio-transporte', transport.share, COMPULSORY))
  // Paid in advance, half of the thirteenth salary is taxed only with the whole.
  if (pay && !advanced(earlier, month) && (month % 12 === JUNE || bringsHalfOf13th(link, month)))
    income.push(line(HALF_OF_13TH, pay / 2, ALLOWANCE))
  return payslip(link, month, FOLHA_MENSAL, income, descontos)
}

function thirteenth(link: Link, month: number, earlier: Payslip[]) {
  const worked = Math.min(12, month - monthOf(link.since) + 1)
  const whole = sum(regular(link, month), PERMANENT)
  const income = [line('13º salário', (whole * worked) / 12, PERMANENT)]
  const descontos = deductions(link, month, income, true)
  const half = advanced(earlier, month)
  if (half) descontos.push(line(HALF_OF_13TH, half, COMPULSORY))
  return payslip(link, month, FOLHA_13, income, descontos)
}

function isPaid(link: Link, month: number) {
  const last = link.status === 'Desligado' ? servedUntil(link) : lastDayOf(link)
  return monthOf(link.since) <= month && (!last || month <= monthOf(last))
}
/** A month's payslips as its payroll has them by now. */
function reckon(link: Link, month: number): Payslip[] {
  if (!isPaid(link, month)) {
    // Who has left still gets what is granted later.
    const late = paidOnce(link, month)
    return late.length ? [payslip(link, month, FOLHA_MENSAL, late, [])] : []
  }
  const earlier = payslips.of(link.registration)
  const own = monthly(link, month, earlier)
  if (month % 12 !== DECEMBER || link.status === 'Estagiário') return [own]
  return [own, thirteenth(link, month, [...earlier, own])]
}
whenPayrollsClose(() => keepMonths(reckon))

/** What a person lets others take from their pay, by name and month, the newest first. Loans are in `people/loans.ts`. */
export const otherDeductionsOf = (link: Link) =>
  payslipsOf(link)
    .filter(({ Previa, IdTipoFolha }) => !Previa && IdTipoFolha === FOLHA_MENSAL)
    .flatMap(({ Ano, Mes, Descontos }) =>
      Descontos.filter(({ Nome, Tipo }) => Tipo === AUTHORISED && !Nome.startsWith(LOAN)).map(
        ({ Nome, Valor }) => ({ name: Nome, amount: Valor, month: Ano * 12 + Mes - 1 }),
      ),
    )
/** The last month's payslip, or the preview of a newcomer's first. What comes after somebody has left is no pay. */
export const lastPayOf = (link: Link) =>
  latest(payslipsOf(link).filter(({ Ano, Mes }) => isPaid(link, Ano * 12 + Mes - 1)))
/** The monthly earnings that always come, on which shares of the pay are reckoned. */
export const earningsOf = (link: Link) =>
  lastPayOf(link)?.Rendimentos.filter(({ Tipo }) => Tipo === PERMANENT) ?? []
export const basePayOf = (link: Link) => cents(sum(earningsOf(link), PERMANENT))

/** All payslips of an employment link, the newest first: a preview of the open month, and what was kept of the others. */
export function payslipsOf(link: Link): Payslip[] {
  closePayrolls()
  const open = reckon(link, lastClosed() + 1).map(payslip => ({
    ...payslip,
    Previa: true,
    Previa13: payslip.IdTipoFolha === FOLHA_13,
  }))
  return [...payslips.of(link.registration), ...open].reverse()
}
