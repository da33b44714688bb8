import { expect, test } from 'vitest'
import { anosAte, mesAnterior } from './months.ts'

test.each([
  ['2027-01-01', 'Dezembro', '2026'],
  ['2027-02-28', 'Janeiro', '2027'],
  ['2027-12-31', 'Novembro', '2027'],
])('on %s, the month before is %s %s', (today, mes, ano) => {
  expect(mesAnterior(today)).toEqual({ mes, ano })
})

test('five years are offered, the present one first', () => {
  expect(anosAte('2027-01-01')).toEqual(['2027', '2026', '2025', '2024', '2023'])
})
