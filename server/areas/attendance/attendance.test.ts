import { expect, test } from 'vitest'
import { holidayOn } from '../../people/holidays.ts'
import { restsOf } from './accounts.ts'

test.each([
  ['2025-04-18', 'Sexta-feira Santa'],
  ['2026-02-17', 'Carnaval'],
  ['2027-02-08', 'Carnaval'],
  ['2027-03-26', 'Sexta-feira Santa'],
  ['2027-05-27', 'Corpus Christi'],
  ['2027-09-07', 'Independência do Brasil'],
  ['2038-04-23', 'Sexta-feira Santa'],
  ['2027-03-28', undefined],
])('%s: %s', (date, name) => {
  expect(holidayOn(date)).toBe(name)
})

test.each([
  [
    [150, -120, 150],
    [30, 0, 150],
  ],
  [
    [-60, -30, 70],
    [0, -20, 0],
  ],
  [
    [100, -130, 20],
    [0, -10, 0],
  ],
  [
    [60, 60, -90, 10],
    [0, 30, 0, 10],
  ],
])('of %j there remain %j', (amounts, rests) => {
  expect(restsOf(amounts)).toEqual(rests)
})
