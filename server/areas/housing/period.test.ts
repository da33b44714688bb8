import { expect, test } from 'vitest'
import { limitsOf, nextPeriod } from './period.ts'

test.each([
  ['this month may be asked for already', '', '', '2022-01-05', '2027-01-31'],
  ['nothing before the month in which the benefit began', '2026-11-14', '', '2026-11-01', '2027-01-31'],
  ['nor for more than five years', '2019-11-14', '', '2022-01-05', '2027-01-31'],
  ['nor after the person left', '', '2026-04-30', '2022-01-05', '2026-04-30'],
])('%s', (_, granted, left, min, max) => {
  expect(limitsOf('2027-01-05', granted, left)).toEqual({ min, max })
})

const limits = { min: '2022-01-31', max: '2027-01-31' }
test('whoever gets the benefit this month begins with it', () => {
  expect(nextPeriod('', { ...limits, min: '2027-01-01' })).toEqual({
    DataInicio: '2027-01-01',
    DataTermino: '2027-01-31',
  })
})
test.each(['2027-01-31', '9999-12-31'])('nothing is proposed after one that ends on %s', last => {
  expect(nextPeriod(last, limits)).toEqual({})
})
test.each([
  ['2026-12-31', '2027-01-01', '2027-01-31'],
  ['2024-01-31', '2024-02-01', '2024-02-29'],
  ['2026-11-14', '2026-11-15', '2026-11-30'],
  // The first one is for the last whole month.
  ['', '2026-12-01', '2026-12-31'],
])('after a reimbursement to "%s" comes the one from %s to %s', (last, DataInicio, DataTermino) => {
  expect(nextPeriod(last, limits)).toEqual({ DataInicio, DataTermino })
})
