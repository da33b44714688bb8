/*
 * Checks the month and the share that forecast gives for one career under four rules, which are
 * taken by their position in the list.
 */
import { expect, test } from 'vitest'
import { forecast, rules } from './forecast.ts'

const career = { birth: '1966-04-11', since: '1988-03-07', leave: 0, today: '2027-01-01' }
const [age, points, time, limit] = rules

// The leave of 90 days moves the points date from March 2027 into December 2026, so today wins and
// gives 2027-01.
test.each([
  ['by age', age!, career, '2028-04', 1],
  ['by points', points!, career, '2027-03', 1],
  ['by points, with 90 days of premium leave', points!, { ...career, leave: 90 }, '2027-01', 1],
  ['by time', time!, career, '2028-03', 1],
  ['at the limit, after few years', limit!, { ...career, since: '2015-04-11' }, '2041-04', 0.72],
  ['by age, born on 29 February', age!, { ...career, birth: '1968-02-29' }, '2030-03', 1],
  ['what is reached already begins today', age!, { ...career, today: '2030-06-15' }, '2030-06', 1],
])('%s', (_, rule, career, month, share) => {
  const { date, share: got } = forecast(rule, career)
  expect([date.slice(0, 7), Number(got.toFixed(2))]).toEqual([month, share])
})
