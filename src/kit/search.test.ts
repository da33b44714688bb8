import { expect, test } from 'vitest'
import { matches } from './search.ts'

test.each([
  ['Férias', 'ferias', true],
  ['ferias', 'FÉRIAS', true],
  ['São João d’Aliança', 'joao sao', true],
  ['Auxílio  Moradia', ' auxilio moradia ', true],
  ['Água Boa', 'agua\u0301', true],
  ['Brasília', '', true],
  ['Brasília', 'brasilia df', false],
  ['Ação', 'acai', false],
  ['Declarações funcionais', 'declaração funcional', true],
  ['Goiânia', 'goias', false],
])('%j searched by %j: %s', (text, query, found) => {
  expect(matches(text, query)).toBe(found)
})
