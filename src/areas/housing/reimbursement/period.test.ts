import { expect, test } from 'vitest'
import { objecaoAoPeriodo } from './period.ts'

const pedidos = [
  { Id: 7, DataInicio: '2026-12-01', DataTermino: '2026-12-31' },
  { Id: 8, DataInicio: '2027-01-01', DataTermino: '2027-01-14' },
]
test.each([
  ['2026-11-01', '2026-11-30', undefined],
  ['2027-01-15', '2027-01-31', undefined],
  ['2026-11-30', '2026-11-01', 'O fim do período vem antes do início.'],
  [
    '2026-12-31',
    '2026-12-31',
    'O aluguel de dezembro de 2026 já está na solicitação nº 7, de 01/12 a 31/12/2026.',
  ],
  [
    '2026-11-01',
    '2026-12-01',
    'O aluguel de dezembro de 2026 já está na solicitação nº 7, de 01/12 a 31/12/2026.',
  ],
  [
    '2027-01-10',
    '2027-01-31',
    'O aluguel de janeiro de 2027 já está na solicitação nº 8, de 01/01 a 14/01/2027.',
  ],
])('a reimbursement from %s to %s is answered: %s', (DataInicio, DataTermino, texto) => {
  expect(objecaoAoPeriodo({ Id: 9, DataInicio, DataTermino }, pedidos)).toBe(texto)
})
test('a request that came back may keep its own period', () => {
  expect(objecaoAoPeriodo(pedidos[0]!, pedidos)).toBeUndefined()
})
