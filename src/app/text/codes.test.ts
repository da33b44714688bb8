import { expect, test } from 'vitest'
import {
  DeParaSituacaoSolicitacao,
  GetDescricaoTipoEvento,
  GetDescricaoTipoResponsavel,
  GetMargemConsignacao,
  GetSituacaoFrequencia,
  IsPilotoSimuladorAposentadoria,
  ProficienciaIdiomaToRating,
  RatingToProficienciaIdioma,
} from './codes.ts'
import { SetSolicitacaoBadgeVRDACSS } from './situation.ts'

test('codes compare exactly, and an unknown one gives the table’s other value', () => {
  expect(['EIN', 'ent', 'ENT ', '', 'constructor'].map(GetDescricaoTipoEvento)).toEqual([
    'Término de Intervalo',
    '',
    '',
    '',
    '',
  ])
  expect(GetDescricaoTipoResponsavel('SRV')).toBe('Servidor / Empregado / Estagiário')
  expect(GetSituacaoFrequencia('PHM')).toBe('Pré Homologada')
  expect(DeParaSituacaoSolicitacao('DEVOLVIDO')).toBe('Devolvido')
  expect(['Indeferido', 'em análise', 'Deferido ', ''].map(SetSolicitacaoBadgeVRDACSS)).toEqual([
    'badge-vermelho',
    'badge-azul-cinza',
    'badge-azul-cinza',
    'badge-azul-cinza',
  ])
  expect([40116, 0].map(IsPilotoSimuladorAposentadoria)).toEqual([true, false])
})

test('proficiency and stars', () => {
  expect(['BAS', 'INT', 'AVA', 'NEN', 'bas', ''].map(ProficienciaIdiomaToRating)).toEqual([1, 2, 3, 0, 0, 0])
  expect([1, 2, 3, 0, 4, -1].map(RatingToProficienciaIdioma)).toEqual([
    'BAS',
    'INT',
    'AVA',
    'NEN',
    'NEN',
    'NEN',
  ])
})

test.each([
  [12, 2020, 'Margem Consignável 30%'],
  [3, 2021, 'Margem Consignável 30%'],
  [4, 2021, 'Margem Consignável 35%'],
  [7, 2022, 'Margem Consignável 30%'],
  [8, 2022, 'Margem Consignável 35%'],
  [1, 2023, 'Consignações facultativas'],
  [9, 2024, 'Margem Consignável 30%'],
])('margin of %i/%i', (mes, ano, margem) => expect(GetMargemConsignacao(mes, ano)).toBe(margem))
