import { expect, test } from 'vitest'
import { arePaidOnce, erroDoPeriodo, OUTRO } from './periods.ts'

const period = (DataInicio: string, DataFim: string, Motivo = 'Férias', OutroMotivo = '') => ({
  DataInicio,
  DataFim,
  Motivo,
  OutroMotivo,
})
const limites = {
  PrimeiroDia: '2026-02-01',
  UltimoDia: '2027-02-28',
  PeriodosPedidos: [{ CodigoRequerimento: 7, DataInicio: '2026-12-01', DataFim: '2026-12-10' }],
}
const january = period('2027-01-04', '2027-01-08')

test.each([
  ['the next day', period('2027-01-09', '2027-01-12'), ''],
  ['the same last day', period('2027-01-08', '2027-01-12'), 'Há dias que já estão no período 1.'],
  ['days within', period('2027-01-05', '2027-01-05'), 'Há dias que já estão no período 1.'],
  ['days around', period('2027-01-01', '2027-01-31'), 'Há dias que já estão no período 1.'],
  [
    'an end before its start',
    period('2027-02-02', '2027-02-01'),
    'O último dia não pode ser anterior ao primeiro.',
  ],
  [
    'a day of another request',
    period('2026-12-10', '2026-12-11'),
    'Há dias que já estão na solicitação nº 7.',
  ],
  ['no end yet', period('2027-01-05', ''), ''],
])('beside 4 to 8 January, %s', (_, other, error) => {
  expect(erroDoPeriodo([january, other], 1, limites)).toBe(error)
})

test.each([
  ['periods apart', [january, period('2027-02-01', '2027-02-01')], true],
  ['no period', [], false],
  ['another reason that nobody names', [period('2027-02-01', '2027-02-01', OUTRO, ' ')], false],
  ['another reason with its name', [period('2027-02-01', '2027-02-01', OUTRO, 'Missão')], true],
  ['days before one served', [period('2026-01-31', '2026-02-01')], false],
  ['days to come', [period('2027-02-27', '2027-03-01')], false],
  ['a period without a reason', [january, period('2027-02-01', '2027-02-01', '')], false],
])('%s', (_, periods, accepted) => {
  expect(arePaidOnce(periods, limites)).toBe(accepted)
})
