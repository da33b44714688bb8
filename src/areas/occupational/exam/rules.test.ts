import { expect, test } from 'vitest'
import { ExameRec } from './records.ts'
import { exameComAso, exameQueAbre, temGuias } from './rules.ts'

const exame = (Descricao: string, IndicadorAso = '') =>
  ExameRec({
    CodigoOferta: 7,
    InicioPeriodoRealizacao: '2027-03-10T00:00:00',
    FimPeriodoRealizacao: '2027-04-10T00:00:00',
    Situacao: { Codigo: '', Descricao },
    IndicadorAso,
  })

test.each([
  ['Confirmado', '', false, 0],
  ['Confirmado', '2027-03-09T23:59:00', false, 7],
  ['Confirmado', '2027-03-10T08:00:00', true, 7],
  ['Confirmado', '2027-04-10T23:59:00', true, 7],
  ['Confirmado', '2027-04-11T00:01:00', false, 0],
  ['Convocado', '2027-03-20T08:00:00', false, 0],
  ['Concluído', '2027-03-20T08:00:00', false, 0],
  ['Reagendado', '2027-03-20T08:00:00', true, 0],
])('%s on "%s": guides %s, details of %i', (situacao, hoje, guias, detalhes) => {
  expect(temGuias(exame(situacao), hoje)).toBe(guias)
  expect(exameQueAbre(exame(situacao), hoje)).toBe(detalhes)
})

test('a certificate is there in either letter case', () => {
  expect(['s', 'S', 'n', ''].map(aso => exameComAso(exame('Concluído', aso)))).toEqual([7, 7, 0, 0])
})
