import { expect, test } from 'vitest'
import { incomeTax, pensionContribution } from './taxes.ts'

test.each([
  { amount: 1000, sum: 75 },
  { amount: 1518, sum: 113.85 },
  { amount: 8157.41, sum: 951.63 },
  { amount: 10000, sum: 1218.81 },
  { month: '2026-03', amount: 1621, sum: 121.58 },
  { month: '2030-01', amount: 1621, sum: 121.58 },
  { amount: 8157.41, draws: true, sum: 0 },
  { amount: 10000, draws: true, sum: 267.18 },
])('the pension contribution of $amount is $sum', ({ month = '2025-06', amount, draws, sum }) => {
  expect(pensionContribution(month, amount, draws)).toBe(sum)
})

const [before, after] = ['2025-12', '2026-01']
test.each([
  { month: before, income: 2428.8, untaxed: 0, sum: 0 },
  { month: before, income: 5000, untaxed: 0, sum: 312.89 },
  { month: before, income: 10000, untaxed: 1000, sum: 1566.28 },
  { month: before, income: 10000, untaxed: 1000, dependants: 2, sum: 1462 },
  { month: before, income: 10000, untaxed: 0, from65On: true, sum: 1150.7 },
  { month: after, income: 5000, untaxed: 0, sum: 0 },
  { month: after, income: 6175, untaxed: 0, sum: 465.98 },
  { month: after, income: 7350, untaxed: 0, sum: 945.55 },
  { month: after, income: 0, untaxed: 0, sum: 0 },
])('in $month an income of $income pays $sum', ({ month, sum, ...taxed }) => {
  expect(incomeTax(month, taxed)).toBe(sum)
})
