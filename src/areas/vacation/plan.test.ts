import { expect, test } from 'vitest'
import { problemasDaProgramacao, valemAteLa } from './plan.ts'
import {
  FeriasProgramarRestRec,
  ParcelaDeGravacaoAuxRec,
  ParcelaFeriasGravarProgramacaoRec,
} from './records.ts'

const rules = {
  NumeroDias: 30,
  NumeroDiasAbono: 10,
  Adiantamento13Permitido: true,
  MaximoParcelas: 3,
  MaximoParcelasDesconto: 2,
  PrimeiroDia: '2028-01-01',
  UltimoDia: '2028-12-31',
}
const enjoyed = ParcelaDeGravacaoAuxRec({
  NumeroParcela: '1',
  DataInicio: '10/01/2028',
  NumeroDias: 10,
  SituacaoParcela: { Codigo: 'G', Descricao: 'Concluída' },
})
type More = Partial<ParcelaFeriasGravarProgramacaoRec>
const part = (DataInicio: string, NumeroDias: number, more: More = {}) =>
  ParcelaFeriasGravarProgramacaoRec({ NumeroParcela: '1', DataInicio, NumeroDias, ...more })

test.each<[string, ParcelaFeriasGravarProgramacaoRec[], string[], ParcelaDeGravacaoAuxRec[]?]>([
  ['30 days at once', [part('03/01/2028', 30)], []],
  ['three instalments', [part('03/01/2028', 10), part('03/07/2028', 10), part('06/11/2028', 10)], []],
  ['the rest of a year that has begun', [part('03/07/2028', 20)], [], [enjoyed]],
  ['cash for ten days', [part('03/07/2028', 20, { AbonoPecuniario: true })], []],
  ['nothing filled in', [part('', 0)], ['DataInicio', 'NumeroDias', 'Falta marcar 30 dias de férias.']],
  ['a start before the year', [part('31/12/2027', 30)], ['DataInicio']],
  ['an end after the year', [part('03/12/2028', 30)], ['NumeroDias']],
  ['a day that no calendar has', [part('31/02/2028', 30)], ['DataInicio']],
  ['too few days', [part('03/01/2028', 29)], ['Falta marcar 1 dia de férias.']],
  ['too many days', [part('03/01/2028', 31)], ['Há 1 dia a mais: são 30 dias de férias.']],
  [
    'the days that were sold',
    [part('03/07/2028', 30, { AbonoPecuniario: true })],
    ['Há 10 dias a mais: com o abono pecuniário são 20 dias de férias.'],
  ],
  ['days that overlap', [part('03/01/2028', 15), part('17/01/2028', 15)], ['DataInicio']],
  ['days already enjoyed', [part('19/01/2028', 20)], ['DataInicio'], [enjoyed]],
  [
    'four instalments',
    [part('03/01/2028', 10), part('03/04/2028', 10), part('03/07/2028', 5), part('06/11/2028', 5)],
    ['As férias podem ter até 3 parcelas.'],
  ],
  ['a 13th advance in July', [part('03/07/2028', 30, { Adiantamento13: true })], ['Adiantamento13']],
  [
    'two 13th advances',
    [part('03/01/2028', 15, { Adiantamento13: true }), part('03/05/2028', 15, { Adiantamento13: true })],
    ['Adiantamento13'],
  ],
  [
    'an advance paid back in three payslips',
    [part('03/01/2028', 30, { AdiantamentoSalarial: true, QtdeParcelasDesconto: 3 })],
    ['QtdeParcelasDesconto'],
  ],
  [
    'fewer payslips than none',
    [part('03/01/2028', 30, { QtdeParcelasDesconto: -1 })],
    ['QtdeParcelasDesconto'],
  ],
])('%s', (_, parcelas, problems, Parcelas = []) => {
  const found = problemasDaProgramacao(parcelas, FeriasProgramarRestRec({ ...rules, Parcelas }))
  expect(found.map(({ campo, texto }) => campo ?? texto)).toEqual(problems)
})

test('what is approved holds until a change of it is, and only that', () => {
  const stored = (more: More, Codigo: string) =>
    ParcelaDeGravacaoAuxRec({ ...part('', 10), ...more, SituacaoParcela: { Codigo, Descricao: '' } })
  const Parcelas = [
    enjoyed,
    stored({ DataInicio: '03/04/2028' }, 'H'),
    stored({ DataInicio: '03/07/2028' }, 'H'),
    stored({ DataInicio: '06/11/2028' }, 'S'),
  ]
  const holds = valemAteLa(FeriasProgramarRestRec({ ...rules, Parcelas }), [
    part('03/04/2028', 10),
    part('10/07/2028', 20),
  ])
  expect(holds.map(({ DataInicio }) => DataInicio)).toEqual(['03/07/2028'])
})
