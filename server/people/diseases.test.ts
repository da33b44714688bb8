import { expect, test } from 'vitest'
import { diseaseOf } from './diseases.ts'

test.each([
  ['j11', 'J11', 'Influenza devida a vírus não identificado'],
  [' M54.5 ', 'M54.5', 'Dor lombar baixa'],
  ['m545', 'M54.5', 'Dor lombar baixa'],
  ['J11.1', 'J11.1', 'Influenza devida a vírus não identificado'],
  ['J1', undefined, undefined],
  ['X99', undefined, undefined],
])('the code %s stands for one disease', (typed, code, name) => {
  const disease = diseaseOf(typed)
  expect([disease?.code, disease?.name]).toEqual([code, name])
})
