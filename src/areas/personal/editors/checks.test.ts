import { expect, test } from 'vitest'
import { DocumentacaoServidorRec } from '../../../records/people/papers.ts'
import {
  ate11Numeros,
  ate14Numeros,
  letrasENumeros,
  problemaDoNomeSocial,
  problemasDosDocumentos,
} from './checks.ts'

test.each([
  [letrasENumeros, '12.345-6 X', '123456X'],
  [letrasENumeros, 'NaN', ''],
  [letrasENumeros, 'nAn', 'nAn'],
  [ate14Numeros, '123.456.789.012.345', '12345678901234'],
  [ate14Numeros, 'NaN', ''],
  [ate11Numeros, '123.456.789-012', '12345678901'],
])('a number field keeps what belongs to it', (filter, typed, kept) => {
  expect(filter(typed)).toBe(kept)
})

test.each([
  ['Zoé d’Ávila-Sá Jr.', true],
  ['', true],
  ['Zoé 😀', false],
  ['<b>Zoé</b>', false],
])('"%s" can be a social name: %s', (name, isFine) => {
  expect(!problemaDoNomeSocial(name)).toBe(isFine)
})

test.each([
  ['', ''],
  ['29/02/2024', ''],
  ['29/02/2023', 'Esta data não existe. Confira dia, mês e ano.'],
  ['01/02', 'Esta data não existe. Confira dia, mês e ano.'],
  ['11/01/2027', 'A data não pode ser futura.'],
])('on 10/01/2027 the issue date "%s" is answered "%s"', (dataExpedicao, problem) => {
  const papers = DocumentacaoServidorRec()
  papers.documentoIdentificacao.dataExpedicao = dataExpedicao
  expect(problemasDosDocumentos(papers, '2027-01-10').dataExpedicao).toBe(problem)
})
