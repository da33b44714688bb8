/*
 * Runs the pension, benefit and simulator answers against one shared store and a clock that the
 * tests move. The tests build on one another: Marina joins the plan and migrates in the second,
 * and the fourth expects a further try to be refused because of it. The imports without names are
 * there for what they register when loaded.
 */
import { expect, test } from 'vitest'
import { GetDados } from '../../../src/areas/retirement/benefit/contract.ts'
import * as pension from '../../../src/areas/retirement/pension/contract.ts'
import { CarregarPasso4 } from '../../../src/areas/retirement/simulator/contract.ts'
import { totals } from '../../../src/records/people/payslip.ts'
import { person, post, signIn } from '../../calls.ts'
import { changeLink } from '../../people/link-facts.ts'
import { setToday } from '../../runtime/clock.ts'
import { payslipsOf } from '../pay/payroll.ts'
import '../../frame/permissions.ts'
import './benefit.ts'
import './pension.ts'
import './simulator.ts'

const choice = {
  SalarioParticipacao: '1.234,56',
  PercentualContribuicao: '8,5',
  CodigoRegimeTributacao: 'PROGRESSIVO',
  ConcordaTermo: true,
}
/**
 * Belongs to Marina, and payslip reads from it. The test about Paulo declares a link of its own
 * that hides this one.
 */
const [link] = person('Marina').links
const payslip = (month: string) => {
  const found = payslipsOf(link!).find(({ Ano, Mes }) => `${Ano}-${String(Mes).padStart(2, '0')}` === month)!
  // A deduction that is not on the payslip counts as 0, which is what the March check of the
  // savings relies on.
  const line = (name: string) => found.Descontos.find(({ Nome }) => Nome === name)?.Valor ?? 0
  return {
    saved: line('Previdência complementar'),
    pension: line('Contribuição previdenciária'),
    ...totals(found),
  }
}

// The hiring date lies nine days before today, and payslipsOf must still give one entry, since the
// highest salary one may choose comes from the pay.
test('who has just begun has no payslip yet, and chooses by what the first one will be', async () => {
  setToday('2027-03-10')
  const [link] = person('Paulo').links
  changeLink(link!, { since: '2027-03-01' })
  expect(payslipsOf(link!)).toHaveLength(1)
  const { outputs } = await post(pension.CarregarDadosDominio, {}, await signIn('Paulo'))
  expect(outputs.dadosDominio?.SalarioMaximo.valor).toBe('7.045,56')
})

test('what was chosen shows in the payslips from the month after it', async () => {
  setToday('2027-03-10')
  const marina = await signIn('Marina')
  await post(pension.IncluirAdesao, { Request: choice }, marina)
  expect((await post(pension.MigrarParaRPC, {}, marina)).outputs.Sucesso).toBe(true)
  setToday('2027-05-25')
  const [march, april] = [payslip('2027-03'), payslip('2027-04')]
  // 8.5% of 1.234,56 is 104.9376, rounded to 104.94. March stays at 0 because a request made in
  // March counts from April.
  expect([march.saved, april.saved]).toEqual([0, 104.94])
  expect(april.pension).toBeLessThan(march.pension)
  // The simulator promises no more than the new regime pays.
  const { Simulacao } = (await post(CarregarPasso4, { coFundamentoLegal: 2 }, marina)).outputs
  // Rule 2 pays the whole salary with a share of 1, so it is the migration made above that brings
  // the ceiling into the sum.
  expect(Simulacao.ValorPrevisto).toBe(8475.55)
})

// Each case spoils one field of a valid choice, so the message shows which check refused it. The
// first amount is one cent below the least of 500.
test.each([
  ['too little', { SalarioParticipacao: '499,99' }, 'deve ficar entre'],
  ['more than the pay', { SalarioParticipacao: '900.000,00' }, 'deve ficar entre'],
  ['a share that is not offered', { PercentualContribuicao: '99' }, 'Escolha o percentual'],
  ['no term', { ConcordaTermo: false }, 'concordar com o termo'],
])('the server refuses %s', async (_, wrong, text) => {
  const { outputs } = await post(
    pension.IncluirAdesao,
    { Request: { ...choice, ...wrong } },
    await signIn('Paulo'),
  )
  expect([outputs.Sucesso, outputs.MensagemErro]).toEqual([false, expect.stringContaining(text)])
})

// Needs the plan and the migration from the second test, and fails when run alone.
test('a second migration, another plan and other people are refused', async () => {
  const marina = await signIn('Marina')
  const other = { ...choice, PercentualContribuicao: '7,5' }
  expect((await post(pension.MigrarParaRPC, {}, marina)).outputs.Sucesso).toBe(false)
  expect((await post(pension.IncluirAdesao, { Request: other }, marina)).outputs.Sucesso).toBe(false)
  expect((await post(pension.GetDados, {}, await signIn('Antônio'))).outputs.Sucesso).toBe(false)
})

test('a benefit is what comes every month, and not what a lawsuit or a refund adds to it', async () => {
  setToday('2026-04-25')
  const { DadosBeneficio } = (await post(GetDados, {}, await signIn('Antônio'))).outputs
  expect(DadosBeneficio.Valor).toBe('5.740,32')
})
