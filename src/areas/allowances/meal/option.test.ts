import { expect, test } from 'vitest'
import { momentoDa, problemaDaData } from './option.ts'

const nenhuma = { InicioOpcao: '', FimOpcao: '' }
const emCurso = { InicioOpcao: '2027-02-10', FimOpcao: '' }
const encerrada = { InicioOpcao: '2020-01-01', FimOpcao: '2027-02-28' }

test.each([
  ['a new one begins in the month that is paid next', '2027-01-01', nenhuma, true],
  ['not in one that is paid already', '2026-12-31', nenhuma, false],
  ['nor in many years', '2090-01-01', nenhuma, false],
  ['it takes a date', '', nenhuma, false],
  ['a running one ends on its first day', '2027-02-10', emCurso, true],
  ['not before', '2027-02-09', emCurso, false],
  ['after an ended one the next begins the day after', '2027-03-01', encerrada, true],
  ['not on its last day', '2027-02-28', encerrada, false],
])('%s: %s', (_, data, opcao, isGood) => {
  expect(problemaDaData(data, opcao, '2027-01') === '').toBe(isGood)
})

test.each([
  ['', '', 'passada'],
  ['2020-01-01', '', 'paga'],
  ['2020-01-01', '2027-02-28', 'paga'],
  ['2020-01-01', '2027-01-31', 'passada'],
  ['2027-02-10', '', 'paga'],
  ['2027-03-01', '', 'futura'],
])('from "%s" to "%s", February is: %s', (InicioOpcao, FimOpcao, momento) => {
  expect(momentoDa({ InicioOpcao, FimOpcao }, '2027-02')).toBe(momento)
})
