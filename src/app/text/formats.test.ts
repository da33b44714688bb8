import { expect, test } from 'vitest'
import {
  ConverteNotaPara2CasasDecimais,
  DiaDaSemana,
  formatDate,
  formatDateTime,
  formatMoney,
  formatTime,
  inYears,
} from './formats.ts'

test('dates, times and amounts', () => {
  expect(formatDate('2027-01-31')).toBe('31/01/2027')
  expect(formatDate('2027-01-31T08:30:15')).toBe('31/01/2027')
  expect(formatDateTime('2027-01-31T08:30:15')).toBe('31/01/2027 08:30:15')
  expect(formatTime('2027-01-31T08:30:15')).toBe('08:30:15')
  expect(formatDate('') + formatDateTime('') + formatTime('')).toBe('')
  expect(formatMoney(1234567.8)).toBe('R$\u00a01.234.567,80')
})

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
