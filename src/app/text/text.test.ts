import { expect, test } from 'vitest'
import {
  asTitle,
  CapitalizeString,
  ContarCaracteresRestantes,
  ConvertTextoComAcentuacao,
  ConvertTextoComEspeciais,
  FormataPrimeiraLetraMaiuscula,
  GetDefaultTextValue,
  GetExtensaoArquivo,
  JoinText,
  NomeCurriculo,
  RegExp_PatternResult,
  RegExp_Search,
  SplitText,
  safeFileName,
} from './text.ts'

test.each([
  [CapitalizeString('MARIA DA SILVA E SOUZA'), 'Maria Da Silva E Souza'],
  [CapitalizeString('ana e  bia'), 'Ana e  Bia'],
  [FormataPrimeiraLetraMaiuscula('ana e  BIA'), 'Ana E  Bia'],
  [asTitle('COORDENADORA-GERAL DE GESTÃO DE PESSOAS'), 'Coordenadora-Geral de Gestão de Pessoas'],
  [asTitle('Chefe da DGP'), 'Chefe da DGP'],
  [asTitle('ANALISTA NÍVEL III'), 'Analista Nível III'],
  [ConvertTextoComAcentuacao('São João ç ø'), 'Sao Joao c ø'],
  [ConvertTextoComEspeciais('Rua São João, nº 5'), 'Rua Sao Joao n 5'],
  [NomeCurriculo('Maria da Silva Souza'), 'Maria Souza'],
  [NomeCurriculo(' Maria '), 'Maria'],
])('words: %s', (result, expected) => expect(result).toBe(expected))

test.each([
  [JoinText('["a",null,12.5]', '; '), 'a; ; 12.5'],
  [JoinText('null', ','), ''],
  [SplitText('a.b.', '.'), '["a","b",""]'],
  [SplitText('aé', ''), '["a","é"]'],
  [SplitText('', ''), '[""]'],
])('lists: %s', (result, expected) => expect(result).toBe(expected))

test.each(['', 'a,b', '{"a":1}', '5'])('%o is no list to join', json =>
  expect(() => JoinText(json, ',')).toThrow(),
)

test('patterns', () => {
  expect(RegExp_PatternResult('código 123 e 45', '\\d+')).toBe('123')
  expect(RegExp_PatternResult('código', '\\d+')).toBe('')
  expect(RegExp_Search('idFicha=1', '^idFicha')).toBe(true)
  expect(RegExp_Search('?idFicha=1', '^idFicha')).toBe(false)
  expect(() => RegExp_Search('a', '(')).toThrow()
})

test('a proposed value goes before the current one', () => {
  expect(GetDefaultTextValue('novo', 'atual', true)).toBe('novo')
  expect(GetDefaultTextValue('', 'atual', true)).toBe('atual')
  expect(GetDefaultTextValue('novo', 'atual', false)).toBe('atual')
})

test.each([
  ['laudo.médico.pdf', 'pdf'],
  ['pasta.v2/laudo', ''],
  ['laudo', ''],
])('the extension of %s is "%s"', (nome, extensao) => expect(GetExtensaoArquivo(nome)).toBe(extensao))

test('characters left never fall below none', () => {
  expect(ContarCaracteresRestantes('abc', 4000)).toBe(3997)
  expect(ContarCaracteresRestantes('abcd', 3)).toBe(0)
})

test.each([
  ['Declaração de Imposto.pdf', 'DeclaracaodeImposto.pdf'],
  ['laudo.pdf', 'laudo.pdf'],
  ['../../etc/passwd', 'etcpasswd'],
  ['..\\a\tb\u0000.pdf', 'ab.pdf'],
  [' / ', 'arquivo'],
])('%j is kept as %s', (name, safe) => {
  expect(safeFileName(name)).toBe(safe)
})
