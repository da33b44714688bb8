import { expect, test } from 'vitest'
import { DocumentacaoServidorRec } from '../../records/people/papers.ts'
import { EstadoRec, MunicipioRec } from '../../records/requests/places.ts'
import {
  ate11Numeros,
  ate14Numeros,
  letrasENumeros,
  problemaDoNomeSocial,
  problemasDaOrigem,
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
  ['17/03/1984', ''],
  ['16/03/1984', 'A data é anterior ao seu nascimento.'],
])('on 10/01/2027 the issue date "%s" is answered "%s"', (dataExpedicao, problem) => {
  const papers = DocumentacaoServidorRec()
  papers.documentoIdentificacao.dataExpedicao = dataExpedicao
  expect(problemasDosDocumentos(papers, '1984-03-17', '2027-01-10').dataExpedicao).toBe(problem)
})

test.each([
  ['607', '2001', '', ''],
  ['105', '1983', 'Escolha o país.', 'O ano é anterior ao seu nascimento.'],
  ['607', '2028', '', 'O ano não pode ser futuro.'],
])('a foreigner from %s, here since %s, is answered "%s" and "%s"', (Codigo, AnoChegadaBrasil, pais, ano) => {
  const origem = {
    Nacionalidade: { Codigo: '3', Descricao: 'Estrangeira' },
    nascidoExterior: false,
    PaisOrigem: { Codigo, Descricao: '' },
    AnoChegadaBrasil,
    EstadoNaturalidade: EstadoRec(),
    MunicipioNaturalidade: MunicipioRec(),
  }
  expect(problemasDaOrigem(origem, '1984-03-17', '2027-01-10')).toEqual({
    PaisOrigem: pais,
    AnoChegadaBrasil: ano,
  })
})
