import { expect, test } from 'vitest'
import { arrange, place } from './arrange.ts'

test.each([
  ['another order', 'ABC', 'ABCDE', 'CAB', 'CAB'],
  ['one taken off', 'ABC', 'ABCDE', 'AC', 'AC'],
  ['one more', 'ABC', 'ABCDE', 'ABCE', 'ABCE'],
  ['what another link shows stays between', 'AXBYC', 'ABCDE', 'CBA', 'CXBYA'],
  ['and when all others go', 'AXB', 'AB', '', 'X'],
  ['one more than before, beside it', 'AX', 'AB', 'BA', 'BXA'],
])('%s', (_, before, visible, chosen, after) => {
  expect(arrange([...before], [...visible], [...chosen]).join('')).toBe(after)
})

test.each([
  ['moved to the front', 'C', '', 'CABD'],
  ['moved behind another', 'A', 'C', 'BCAD'],
  ['one more at the end', 'E', 'D', 'ABCDE'],
  ['behind one that another browser took off', 'E', 'X', 'ABCDE'],
  ['taken off', 'B', undefined, 'ACD'],
])('%s', (_, name, after, shown) => {
  expect(place([...'ABCD'], name, after).join('')).toBe(shown)
})
