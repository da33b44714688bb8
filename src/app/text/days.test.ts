import { expect, test } from 'vitest'
import {
  daysAfter,
  daysBetween,
  earliestOf,
  endOfMonth,
  isAnniversary,
  latestOf,
  monthsAfter,
} from './days.ts'

test('days and months are reckoned across years, and months end on their own day', () => {
  expect([daysAfter('2027-12-31', 1), daysAfter('2028-03-01', -1)]).toEqual(['2028-01-01', '2028-02-29'])
  expect(daysBetween('2027-12-30', '2028-01-02')).toBe(3)
  expect(['2027-11', '2027-11-30'].map(month => monthsAfter(month, 3))).toEqual(['2028-02', '2028-02'])
  expect(monthsAfter('2027-01', -13)).toBe('2025-12')
  expect(['2028-02', '2027-02-14', '2027-12'].map(endOfMonth)).toEqual([
    '2028-02-29',
    '2027-02-28',
    '2027-12-31',
  ])
})

test.each([
  ['2012-02-02', '2027-02-02', true],
  ['2012-02-02', '2027-02-03', false],
  // The day itself is no anniversary.
  ['2027-02-02', '2027-02-02', false],
  ['2004-02-29', '2027-02-28', true],
  ['2004-02-29', '2028-02-28', false],
  ['2004-02-29', '2028-02-29', true],
  ['', '2027-02-02', false],
])('what began on "%s" has an anniversary on %s: %s', (date, day, is) => {
  expect(isAnniversary(date, day)).toBe(is)
})

test('of several days, those that nobody knows yet come neither first nor last', () => {
  const days = ['2027-02-02', '', '2026-12-31']
  expect([earliestOf(...days), latestOf(...days)]).toEqual(['2026-12-31', '2027-02-02'])
  expect([earliestOf(''), latestOf()]).toEqual(['', ''])
})
