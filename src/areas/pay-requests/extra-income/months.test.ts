import { expect, test } from 'vitest'
import { anosAte, jaComecou, mesAnterior } from './months.ts'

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

test.each([
  ['Fevereiro', '2027', true],
  ['Março', '2027', false],
  ['Dezembro', '2026', true],
  ['Dezembro', '2027', false],
])('in February 2027, %s %s has begun: %s', (mes, ano, begun) => {
  expect(jaComecou(mes, ano, '2027-02-01')).toBe(begun)
})
