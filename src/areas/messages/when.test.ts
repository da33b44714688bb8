import { expect, test } from 'vitest'
import { quando } from './when.ts'

test.each([
  ['2027-01-01T00:05:00', 'Hoje'],
  ['2026-12-31T23:55:00', 'Ontem'],
  ['2026-12-30T09:30:00', '30/12/2026'],
  ['2026-01-01T09:30:00', '01/01/2026'],
])('%s is %s', (moment, day) => expect(quando(moment, '2027-01-01')).toBe(day))
