import { expect, test } from 'vitest'
import { CalculaDescontoContracheque, problemaDosValores, SomaValores } from './fares.ts'
import { PercursoRec } from './records.ts'

const trajetos = (tarifas: number[], QuantidadeDiasSelecionado: number) => ({
  ListaPercursosIdaRest: tarifas.slice(0, 1).map(Tarifa => PercursoRec({ Tarifa })),
  ListaPercursosVoltaRest: tarifas.slice(1).map(Tarifa => PercursoRec({ Tarifa })),
  QuantidadeDiasSelecionado,
})

test.each([
  [[7.5, 7.5], 10, 15, 150],
  [[56.2, 71.9, 71.9], 22, 200, 4400],
  [[0.1, 0.2], 3, 0.3, 0.9],
  [[5.5], 0, 5.5, 0],
])('fares of %j on %i days cost %d a day and %d a month', (tarifas, dias, TotalDia, TotalMes) => {
  expect(SomaValores(trajetos(tarifas, dias))).toEqual({ TotalDia, TotalMes })
})

test.each([
  [[56.2, 71.9, 71.9], 22, ''],
  [[128.2, 383.9, 487.9], 0, 'Valor total do custo diário'],
  [[499.99, 500], 4, ''],
  [[200.01], 22, 'O valor mensal não pode exceder'],
  [[7.5], 0, 'Favor informar a quantidade de dias por mês.'],
  [[7.5], 23, 'Favor informar a quantidade de dias por mês.'],
])('fares of %j on %i days: %s', (tarifas, dias, problem) => {
  expect(problemaDosValores(trajetos(tarifas, dias)).slice(0, problem.length || 99)).toBe(problem)
})

test.each([
  [10, 100],
  [22, 220],
])('of a standard discount of 220, %i days make %d', (dias, desconto) => {
  expect(CalculaDescontoContracheque(220, dias)).toBe(desconto)
})
