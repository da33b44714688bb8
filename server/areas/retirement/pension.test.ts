import { expect, test } from 'vitest'
import * as pension from '../../../src/areas/retirement/pension/contract.ts'
import { totals } from '../../../src/records/people/payslip.ts'
import { person, post, signIn } from '../../calls.ts'
import { setToday } from '../../runtime/clock.ts'
import { payslipsOf } from '../pay/payroll.ts'
import '../../frame/permissions.ts'
import './pension.ts'

const choice = {
  SalarioParticipacao: '1.234,56',
  PercentualContribuicao: '8,5',
  CodigoRegimeTributacao: 'PROGRESSIVO',
  ConcordaTermo: true,
}
const [link] = person('Marina').links
const payslip = (month: string) => {
  const found = payslipsOf(link!).find(({ Ano, Mes }) => `${Ano}-${String(Mes).padStart(2, '0')}` === month)!
  const line = (name: string) => found.Descontos.find(({ Nome }) => Nome === name)?.Valor ?? 0
  return {
    saved: line('Previdência complementar'),
    pension: line('Contribuição previdenciária'),
    ...totals(found),
  }
}

test('what was chosen shows in the payslips from the month after it', async () => {
  setToday('2027-03-10')
  const marina = await signIn('Marina')
  await post(pension.IncluirAdesao, { Request: choice }, marina)
  expect((await post(pension.MigrarParaRPC, {}, marina)).outputs.Sucesso).toBe(true)
  setToday('2027-05-25')
  const [march, april] = [payslip('2027-03'), payslip('2027-04')]
  expect([march.saved, april.saved]).toEqual([0, 104.94])
  expect(april.pension).toBeLessThan(march.pension)
})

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

test('a second migration, another plan and other people are refused', async () => {
  const marina = await signIn('Marina')
  const other = { ...choice, PercentualContribuicao: '7,5' }
  expect((await post(pension.MigrarParaRPC, {}, marina)).outputs.Sucesso).toBe(false)
  expect((await post(pension.IncluirAdesao, { Request: other }, marina)).outputs.Sucesso).toBe(false)
  expect((await post(pension.GetDados, {}, await signIn('Antônio'))).outputs.Sucesso).toBe(false)
})
