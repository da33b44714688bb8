import { expect, test } from 'vitest'
import { AgenciaRec } from '../../../records/people/bank.ts'
import { comTodas, ordenar, orgaoInicial } from './order.ts'
import { GetGruposResponseRec, ProgramaRec } from './records.ts'

const grupo = (Nome: string, DataFinalInscricao: string) =>
  GetGruposResponseRec({ Programa: ProgramaRec({ Nome }), DataFinalInscricao })
const grupos = [grupo('Ioga', '2027-01-31'), grupo('Água', '2026-12-31'), grupo('Dança', '2027-02-01')]

test.each([
  ['1', ['Dança', 'Ioga', 'Água']],
  ['2', ['Água', 'Dança', 'Ioga']],
  ['', ['Dança', 'Ioga', 'Água']],
])('order "%s"', (ordem, names) => {
  expect(ordenar(grupos, ordem).map(({ Programa }) => Programa.Nome)).toEqual(names)
})

test('"Todas" stands before the areas, and alone nowhere', () => {
  const areas = [AgenciaRec({ Nome: 'Nutrição' }), AgenciaRec({ Nome: 'Fisioterapia' })]
  expect(comTodas(areas).map(({ Nome }) => Nome)).toEqual(['Todas', 'Fisioterapia', 'Nutrição'])
  expect(comTodas([])).toEqual([])
})

test('the filter starts at the own agency, which must be called exactly so', () => {
  const orgaos = ['Todos', 'Instituto', 'Ministério', 'Ministério'].map(Nome => ({ Codigo: '', Nome }))
  expect(['Ministério', 'ministério', ''].map(nome => orgaoInicial(orgaos, nome))).toEqual([2, 0, 0])
})
