import { expect, test } from 'vitest'
import { earnedAs } from './earnings.ts'

const Rendimentos = [
  { Nome: 'Vencimento', Tipo: 'PERMANENTE', Valor: 8000.1 },
  { Nome: 'Gratificação', Tipo: 'Permanente', Valor: 1000.2 },
  { Nome: 'Alimentação', Tipo: 'INDENIZACAO', Valor: 1175 },
]
test.each([
  ['Permanente', 9000.3],
  ['Indenização', 1175],
  ['Eventual', 0],
])('%s earnings come to %d, however the payroll writes them', (kind, sum) => {
  expect(earnedAs({ Rendimentos }, kind)).toBe(sum)
})
