import { expect, test } from 'vitest'
import { erroDaCarga, isCarga, mascaraHoras } from './hours.ts'

test.each([
  ['60', '60', true, ''],
  ['7,5', '7,5', true, ''],
  ['7.5 h', '7,5', true, ''],
  // A thousand and a decimal look alike: whoever means it says it.
  ['1.000', '1,000', false, 'Escreva só as horas, como 60 ou 7,5.'],
  ['7,5,5', '7,5,5', false, 'Escreva só as horas, como 60 ou 7,5.'],
  ['169', '169', false, 'Informe até 168 horas.'],
  ['0', '0', false, ''],
])('%s hours show as %s', (typed, shown, counts, error) => {
  expect(mascaraHoras(typed)).toBe(shown)
  expect(isCarga(shown, 168)).toBe(counts)
  expect(erroDaCarga(shown, 168)).toBe(error)
})
