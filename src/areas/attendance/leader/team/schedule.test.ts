import { expect, test } from 'vitest'
import { minutosDaJornada } from './schedule.ts'

test.each([
  ['40:00', 2400],
  ['8:30', 510],
  ['30:00', 1800],
  ['7:5', 425],
  ['', 0],
])('a journey of %j has %i minutes', (jornada, minutos) => {
  expect(minutosDaJornada(jornada)).toBe(minutos)
})
