import { expect, test } from 'vitest'
import { FOLHA_13, totals } from '../../../src/areas/pay/payslip.ts'
import { ParcelaDeGravacaoAuxRec } from '../../../src/areas/vacation/records.ts'
import { addRequest, fileRequest, requestsOf, rulesFor } from '../../filing/store.ts'
import { payOnce } from '../../people/allowances.ts'
import { changeLink } from '../../people/link-facts.ts'
import { byName, people, unit } from '../../people/people.ts'
import { setToday } from '../../runtime/clock.ts'
import { emptyYear, situation, storeYear } from '../vacation/year.ts'
import { payslipsOf } from './payroll.ts'

const links = people.flatMap(person => person.links)
const monthOf = ({ Ano, Mes }: { Ano: number; Mes: number }) => `${Ano}-${String(Mes).padStart(2, '0')}`

test.each(['2027-01-01', '2027-03-25', '2027-12-28'])('on %s every payslip pays something', date => {
  setToday(date)
  for (const link of links) {
    const payslips = payslipsOf(link)
    expect(payslips.length).toBeGreaterThan(10)
    for (const payslip of payslips) expect(totals(payslip).liquido).toBeGreaterThan(500)
  }
})

test('an active servant has 24 closed months, each December with its thirteenth salary, and a preview', () => {
  setToday('2027-01-19')
  const [preview, ...closed] = payslipsOf(links[0]!)
  expect([preview!.Previa, monthOf(preview!)]).toEqual([true, '2027-01'])
  expect(closed.some(({ Previa }) => Previa)).toBe(false)
  const thirteenths = closed.filter(({ IdTipoFolha }) => IdTipoFolha === FOLHA_13)
  expect(thirteenths.map(monthOf)).toEqual(['2026-12', '2025-12'])
  expect([closed.length - 2, monthOf(closed[0]!), monthOf(closed.at(-1)!)]).toEqual([
    24,
    '2026-12',
    '2025-01',
  ])
})

test('a closed month stays as it was paid, whatever is granted after it and however late anybody looks', () => {
  const paulo = byName('Paulo')!
  const link = paulo.links[0]!
  rulesFor(['TESTE'], {
    granted: () => changeLink(link, { since: '1999-01-04', unit: unit('CGTEC').code }),
  })
  setToday('2027-01-25')
  fileRequest(paulo, addRequest(paulo, { kind: 'TESTE' }))
  setToday('2027-03-05')
  requestsOf(paulo)
  const [, february, january] = payslipsOf(link).map(({ Unidade, Classe, Rendimentos }) => [
    Unidade,
    Classe,
    Rendimentos[0]!.Valor,
  ])
  expect(january).toEqual(['Divisão de Benefícios', 'C', 6966.22])
  expect(february).toEqual(['Coordenação-Geral de Tecnologia', 'Especial', 7840.54])
})

test('who has left gets what is granted later, and nothing else', () => {
  const [link] = byName('João')!.links
  payOnce(link!.registration, 'Pagamento de substituição', { amount: 726, taxed: true })
  setToday('2027-03-25')
  const paid = payslipsOf(link!).map(payslip => [monthOf(payslip), totals(payslip).rendimentos])
  expect(paid.slice(0, 2)).toEqual([
    ['2027-03', 726],
    ['2026-03', 7139.57],
  ])
})

test('a vacation brings once what it asks for, though it moves after the payroll has closed', () => {
  const link = byName('Beatriz')!.links[0]!
  const asked = ParcelaDeGravacaoAuxRec({
    NumeroDias: 20,
    AdiantamentoSalarial: true,
    QtdeParcelasDesconto: 2,
    Adiantamento13: true,
    AbonoPecuniario: true,
    SituacaoParcela: situation('H'),
  })
  const from = (DataInicio: string) => ({ ...emptyYear(2027), Parcelas: [{ ...asked, DataInicio }] })
  const year = storeYear(link, from('25/04/2027'))
  setToday('2027-04-22')
  payslipsOf(link)
  storeYear(link, { ...year, ...from('02/08/2027') })
  setToday('2027-12-28')
  const told = payslipsOf(link)
    .filter(({ Ano }) => Ano === 2027)
    .reverse()
    .flatMap(({ Mes, Rendimentos, Descontos }) =>
      [...Rendimentos, ...Descontos.map(line => ({ ...line, Valor: -line.Valor }))]
        .filter(({ Nome }) => /férias|Abono|Adiantamento/.test(Nome))
        .map(({ Nome, Valor }) => [Mes, Nome, Valor]),
    )
  expect(told).toEqual([
    [4, 'Adicional de férias de 2027', 1761.12],
    [4, 'Abono pecuniário de 2027', 1761.12],
    [4, 'Adiantamento de férias de 2027', 1761.12],
    [4, 'Adiantamento do 13º salário', 2641.68],
    [5, 'Adiantamento de férias de 2027 (1/2)', -880.56],
    [6, 'Adiantamento de férias de 2027 (2/2)', -880.56],
    [12, 'Adiantamento do 13º salário', -2641.68],
  ])
})
