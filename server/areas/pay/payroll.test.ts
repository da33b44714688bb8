import { expect, test } from 'vitest'
import { FOLHA_13, totals } from '../../../src/areas/pay/payslip.ts'
import { people } from '../../people/people.ts'
import { setToday } from '../../runtime/clock.ts'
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
