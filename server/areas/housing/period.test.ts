import { expect, test } from 'vitest'
import { nextPeriod } from './period.ts'

test('whoever gets the benefit this month begins with it', () => {
  expect(nextPeriod('', '2027-01-31', '2027-01-04')).toEqual({
    DataInicio: '2027-01-01',
    DataTermino: '2027-01-31',
  })
})
test('nothing is proposed once this month has been asked for', () => {
  expect(nextPeriod('2027-01-31', '2027-01-05')).toEqual({})
})
test.each([
  ['2026-12-31', '2027-01-01', '2027-01-31'],
  ['2024-01-31', '2024-02-01', '2024-02-29'],
  ['2026-11-14', '2026-11-15', '2026-11-30'],
  // The first one is for the last whole month.
  ['', '2026-12-01', '2026-12-31'],
])('after a reimbursement to "%s" comes the one from %s to %s', (last, DataInicio, DataTermino) => {
  expect(nextPeriod(last, '2027-01-31')).toEqual({ DataInicio, DataTermino })
})
