import { expect, test } from 'vitest'
import { dataFim, nomesDasParcelas, permiteAdiantamento13, podeAlterar } from './vacation.ts'

test.each([
  ['30/06/2025', true],
  ['01/07/2025', false],
  ['31/12/2025', false],
  ['15/01/2026', true],
  ['', true],
])('13th-salary advance from "%s": %s', (start, allowed) => {
  expect(permiteAdiantamento13(start)).toBe(allowed)
})

test.each([
  ['S', '1', true],
  ['S', '1.2', true],
  ['H', '2', true],
  ['H', '2.1', false],
  ['H', '2.', true],
  ['G', '1', false],
  ['', '1', false],
])('an instalment in situation "%s" with number %s can be changed: %s', (Codigo, NumeroParcela, can) => {
  expect(podeAlterar({ NumeroParcela, SituacaoParcela: { Codigo, Descricao: '' } })).toBe(can)
})

test.each([
  ['20/02/2028', 10, '29/02/2028'],
  ['28/12/2027', 5, '01/01/2028'],
  ['10/01/2028', 1, '10/01/2028'],
  ['31/02/2028', 10, ''],
  ['', 10, ''],
  ['10/01/2028', 0, ''],
  ['10/01/2028', 99999999999, ''],
])('from %s on, %i days end on "%s"', (DataInicio, NumeroDias, end) => {
  expect(dataFim({ DataInicio, NumeroDias })).toBe(end)
})

test('a continuation is named after the instalment that it continues', () => {
  const parcelas = ['1', '2', '2.1', '3'].map(NumeroParcela => ({ NumeroParcela }))
  expect(nomesDasParcelas(parcelas)).toEqual([
    '1ª parcela',
    '2ª parcela',
    'Continuação da 2ª parcela',
    '3ª parcela',
  ])
})
