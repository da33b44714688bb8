import { expect, test } from 'vitest'
import { daysFrom, erroDaInternacao } from './days.ts'

test.each([
  ['2027-03-01', '2027-03-01', 1],
  ['2027-03-01', '2027-03-05', 5],
  ['2027-02-27', '2027-03-01', 3],
  ['2027-03-01', '2027-02-28', 0],
  ['2027-03-01', '', 0],
])('from %s to %s there are %i days', (first, last, days) => {
  expect(daysFrom(first, last)).toBe(days)
})

test.each([
  ['after the birth', '2027-03-03', '2027-03-05', ''],
  ['from before the birth', '2027-02-20', '2027-03-01', ''],
  ['over before the birth', '2027-02-20', '2027-02-28', 'O último dia não pode ser anterior ao nascimento.'],
  ['over before it begins', '2027-03-05', '2027-03-03', 'O último dia não pode ser anterior ao primeiro.'],
  ['still going on', '2027-03-03', '', ''],
])('a stay in hospital %s', (_, first, last, error) => {
  expect(erroDaInternacao('2027-03-01', first, last)).toBe(error)
})
