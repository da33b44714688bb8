import { expect, test } from 'vitest'
import { limitesDaOpcao, momentoDa } from './option.ts'

const nenhuma = { InicioOpcao: '', FimOpcao: '' }
const emCurso = { InicioOpcao: '2027-02-10', FimOpcao: '' }
const encerrada = { InicioOpcao: '2020-01-01', FimOpcao: '2027-02-28' }

test.each([
  ['a new one begins with the month that is paid next', nenhuma, '2027-01-01'],
  ['a running one ends on its first day', emCurso, '2027-02-10'],
  ['or with that month', { ...emCurso, InicioOpcao: '2020-01-01' }, '2027-01-01'],
  ['after an ended one the next begins the day after', encerrada, '2027-03-01'],
])('%s', (_, opcao, min) => {
  expect(limitesDaOpcao(opcao, '2027-01')).toEqual({ min, max: '2028-01-01' })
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
