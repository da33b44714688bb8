import { expect, test } from 'vitest'
import { ConverteNotaPara2CasasDecimais } from './codes.ts'
import { DiaDaSemana, inYears } from './days.ts'
import {
  formatDate,
  formatDateTime,
  formatMoney,
  formatMonth,
  formatPeriod,
  formatProof,
  formatShortMonth,
  formatTime,
} from './formats.ts'

test('dates, times and amounts', () => {
  expect(formatDate('2027-01-31')).toBe('31/01/2027')
  expect(formatDate('2027-01-31T08:30:15')).toBe('31/01/2027')
  expect(formatDate('20270131')).toBe('31/01/2027')
  for (const told of ['31/01/2027 08:30', '31012027', '5 de março de 2027', 'jan/2027'])
    expect(formatDate(told)).toBe(told)
  expect(formatDateTime('2027-01-31T08:30:15')).toBe('31/01/2027 às 08:30')
  expect(formatProof('2027-01-31T08:30:15')).toBe('31/01/2027 às 08:30:15')
  expect([formatTime('2027-01-31T08:30:15'), formatTime('08:30:15')]).toEqual(['08:30', '08:30'])
  expect(formatDate('') + formatDateTime('') + formatTime('') + formatPeriod('', '')).toBe('')
  expect(formatMonth('2027-03')).toBe('março de 2027')
  expect(formatShortMonth('2027-03-31')).toBe('mar 2027')
  expect(formatMoney(1234567.8)).toBe('R$\u00a01.234.567,80')
})

test.each([
  ['2027-03-05', '2027-03-12', '05/03 a 12/03/2027'],
  ['2026-12-28', '2027-01-06', '28/12/2026 a 06/01/2027'],
  ['05/03/2027', '2027-03-05', '05/03/2027'],
  ['2027-03-05', '', 'desde 05/03/2027'],
])('from %s until %s is %s', (start, end, told) => expect(formatPeriod(start, end)).toBe(told))

test.each([
  [2027, 0, 4, 'segunda-feira'],
  [2026, 12, 4, 'segunda-feira'],
  [2027, 1, 0, 'domingo'],
  [70, 0, 1, 'quinta-feira'],
  [Number.NaN, 0, 1, ''],
])('the weekday of %i, %i, %i', (ano, mes, dia, name) => expect(DiaDaSemana(ano, mes, dia)).toBe(name))

test.each([
  [7.126, 7.13],
  [1.005, 1.01],
  [10, 10],
])('a grade of %f is held as %f', (nota, held) => expect(ConverteNotaPara2CasasDecimais(nota)).toBe(held))

test.each([
  ['2027-03-01', -1, '2026-03-01'],
  ['2028-02-29', 1, '2029-03-01'],
])('%s and %i years are %s', (date, years, then) => expect(inYears(date, years)).toBe(then))
