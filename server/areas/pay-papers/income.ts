import {
  type ContrachequeResponseRec,
  FOLHA_13,
  inCents,
  type RubricasRendimentoItemRec,
} from '../../../src/records/people/payslip.ts'
import { ALIMONY } from '../../people/alimony.ts'

const ADVANCE = 'Adiantamento do 13º salário'

/**
 * What the tax office wants to know of a year's payslips. The thirteenth salary is taxed by itself and stands as what is
 * left of it. Half of it may have been paid before, which December takes off again: both cancel each other out, as does the
 * pay that a vacation brings ahead.
 * `free` is what the months have that isn't taxed because of the person's age.
 */
export function incomeOf(payslips: ContrachequeResponseRec[], free = 0) {
  const thirteenth = payslips.filter(({ IdTipoFolha }) => IdTipoFolha === FOLHA_13)
  const monthly = payslips.filter(({ IdTipoFolha }) => IdTipoFolha !== FOLHA_13)
  type Which = (line: RubricasRendimentoItemRec) => boolean
  const sum = (from: ContrachequeResponseRec[], lines: 'Rendimentos' | 'Descontos', which: Which) =>
    inCents(from.flatMap(payslip => payslip[lines]).filter(which))
  const named =
    (name: string): Which =>
    ({ Nome }) =>
      Nome === name
  const isAhead: Which = ({ Nome }) => Nome.startsWith('Adiantamento')
  const isAllowance: Which = line => line.Tipo === 'Indenização' && !isAhead(line)
  const isTaxed: Which = line => !isAhead(line) && !isAllowance(line)
  const taken = ['Contribuição previdenciária', 'Previdência complementar', 'Imposto de renda']

  const thirteenthLeft =
    sum(payslips, 'Rendimentos', named(ADVANCE)) -
    sum(payslips, 'Descontos', named(ADVANCE)) +
    sum(thirteenth, 'Rendimentos', isTaxed) -
    sum(thirteenth, 'Descontos', ({ Nome }) => taken.includes(Nome))

  const cents = Math.round(free * 100)
  return [
    ['Rendimentos tributáveis', sum(monthly, 'Rendimentos', isTaxed) - cents],
    ['Contribuição previdenciária oficial', sum(monthly, 'Descontos', named(taken[0]!))],
    ['Previdência complementar', sum(monthly, 'Descontos', named(taken[1]!))],
    [ALIMONY, sum(monthly, 'Descontos', named(ALIMONY))],
    ['Imposto sobre a renda retido na fonte', sum(monthly, 'Descontos', named(taken[2]!))],
    ['Rendimentos isentos e indenizações', sum(monthly, 'Rendimentos', isAllowance)],
    ...(cents ? [['Parte isenta a partir dos 65 anos', cents]] : []),
    ['13º salário, tributado só na fonte', thirteenthLeft],
    ['Despesas com plano de saúde', sum(monthly, 'Descontos', named('Plano de saúde'))],
  ].map(([Nome, sum]) => ({ Nome: Nome as string, Valor: (sum as number) / 100 }))
}
