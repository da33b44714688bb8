import { expect, test } from 'vitest'
import { ListaRequerimentoRestDTOItemRec } from './requests/filed.ts'
import { oneOf, Sexo } from './words.ts'

test.each([
  ['CONCLUIDA', 'Concluída'],
  ['concluída ', 'Concluída'],
  ['Em  Atraso', 'Em atraso'],
  ['Concluída em parte', 'Concluída em parte'],
  [null, ''],
])('%s reads as %s', (json, word) => {
  expect(oneOf('Concluída', 'Em atraso').read(json)).toBe(word)
})

test.each([
  ['F', 'Feminino'],
  ['MASCULINO', 'Masculino'],
  ['', ''],
  ['Não informado', 'Não informado'],
])('the sex %s is %s', (json, word) => {
  expect(Sexo.read(json)).toBe(word)
})

test('what a request says in capitals is understood', () => {
  const { Estado, Situacao } = ListaRequerimentoRestDTOItemRec.read({ situacao: 'EM ANALISE', estado: '4' })
  expect([Estado, Situacao]).toEqual(['EM_ANALISE', 'Em Análise'])
})
