import { expect, test } from 'vitest'
import { naoMaior } from './higher.ts'

test.each([
  [8.5, '85,00', true],
  [78.5, '78,50', true],
  [78.51, '78,50', false],
  [4, '4 - Acima do esperado', true],
  [5, '4 - Acima do esperado', false],
  // Nobody knows: the server decides.
  [10, '', false],
])('%s in place of "%s" is no higher: %s', (proposta, atual, esperado) => {
  expect(naoMaior(proposta, atual)).toBe(esperado)
})
