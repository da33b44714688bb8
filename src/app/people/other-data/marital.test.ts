import { expect, test } from 'vitest'
import { exigeProva, uniaoAoEscolher } from './marital.ts'

test.each([
  ['1 Não', '1', 'Não', false],
  ['1 Não', '2', 'Não', true],
  ['2 Não', '1', '', true],
  ['2 Não', '1', 'Não', false],
  ['2 Não', '1', 'Sim', true],
  ['4 Não', '4', 'Sim', true],
  ['4 ', '4', 'Sim', true],
  ['4 Sim', '4', 'Sim', false],
  ['4 Sim', '4', 'Não', false],
  ['4 Sim', '4', '', false],
])('with %s on record, %s %s must be proved: %s', (record, code, union, proof) => {
  const [codeNow, unionNow] = record.split(' ')
  expect(exigeProva([code, union], [codeNow!, unionNow!])).toBe(proof)
})

test('who marries has no stable union, and all others are asked', () => {
  expect(['1', '2', '4'].map(uniaoAoEscolher)).toEqual(['', 'Não', ''])
})
