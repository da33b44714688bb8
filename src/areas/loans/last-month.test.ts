import { expect, test } from 'vitest'
import { ultimaParcela, ultimoDesconto } from './last-month.ts'
import { ParcelaItemRec } from './records.ts'

test.each([
  ['01/11/2026', 3, '01/01/2027'],
  ['01/02/2027', 1, '01/02/2027'],
  ['02/2027', 72, '01/2033'],
  ['no próximo mês', 12, ''],
  ['01/02/2027', 0, ''],
])('a loan from %s with %i instalments ends in "%s"', (DataInicio, QuantidadeParcelas, fim) =>
  expect(ultimoDesconto({ DataInicio, QuantidadeParcelas })).toBe(fim),
)

const parcela = (Numero: string, Mes: string, Situacao: string) => ParcelaItemRec({ Numero, Mes, Situacao })
test.each([
  [
    'whole, in any order',
    true,
    [parcela('10/10', '01/2027', 'A descontar'), parcela('9/10', '12/2026', 'Descontada')],
    '01/2027',
  ],
  ['with what was taken so far', true, [parcela('9/10', '12/2026', 'Descontada')], undefined],
  ['paid off', false, [parcela('10/10', '01/2027', 'Descontada')], '01/2027'],
  ['without numbers, since it goes on', true, [parcela('', '2027/01', '')], undefined],
])('the last instalment of a contract %s', (_, IsAtivo, Parcelas, mes) =>
  expect(ultimaParcela({ IsAtivo, Parcelas })?.Mes).toBe(mes),
)
