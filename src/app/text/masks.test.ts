import { expect, test } from 'vitest'
import {
  amountOf,
  FormatarAgenciaComDigito,
  FormatarCEP,
  FormatarCNPJ,
  FormatarCPF,
  FormatarData,
  FormatarNumeroContaComDigito,
  FormatarValorMonetario,
  MascararEmail,
  MascaraValorSemZeros,
  mask,
  UnMaskCPF,
} from './masks.ts'

const masks = {
  FormatarAgenciaComDigito,
  FormatarNumeroContaComDigito,
  FormatarCEP,
  FormatarCNPJ,
  FormatarCPF,
  FormatarData,
  FormatarValorMonetario,
  MascaraValorSemZeros,
  time: mask('00:00:00'),
  term: mask('99/9999-99999999'),
  code: mask('AAAA.AAAA.AAAA', { fromEnd: true }),
}

test.each<[keyof typeof masks, string, string]>([
  ['FormatarAgenciaComDigito', '01234', '123-4'],
  ['FormatarAgenciaComDigito', '0001-9', '1-9'],
  ['FormatarAgenciaComDigito', '-01234', '0123-4'],
  ['FormatarAgenciaComDigito', '', '-'],
  ['FormatarNumeroContaComDigito', '01234', '0123-4'],
  ['FormatarNumeroContaComDigito', '5', '-5'],
  ['FormatarNumeroContaComDigito', '12 34', '12 3-4'],
  ['FormatarNumeroContaComDigito', '12😀', '12-😀'],
  ['FormatarNumeroContaComDigito', '', '-'],

  ['FormatarCEP', '70', '70'],
  ['FormatarCEP', '700', '70.0'],
  ['FormatarCEP', '70000', '70.000'],
  ['FormatarCEP', '700001', '70.000-1'],
  ['FormatarCEP', '70.123abc', '70.123'],
  ['FormatarCEP', '70000000', '70.000-000'],
  ['FormatarCEP', '123456789', '12.345-6789'],

  ['FormatarCNPJ', '12345678', '12.345.678'],
  ['FormatarCNPJ', '123456780001', '12.345.678/0001'],
  ['FormatarCNPJ', '12345678000190', '12.345.678/0001-90'],

  ['FormatarCPF', '123', '123'],
  ['FormatarCPF', '1234', '123.4'],
  ['FormatarCPF', '123456789', '123.456.789'],
  ['FormatarCPF', '1234567890', '123.456.789-0'],
  ['FormatarCPF', '123.456.789-01', '123.456.789-01'],
  ['FormatarCPF', '123456789012', '123.456.7890-12'],

  ['FormatarData', '3101', '31/01'],
  ['FormatarData', '310120279', '31/01/2027'],
  ['FormatarData', '2027-01-31', '31/01/2027'],
  ['FormatarData', '2027-01-31T08:00:00', '31/01/2027'],
  ['FormatarData', '', ''],

  ['FormatarValorMonetario', '0', '0,00'],
  ['FormatarValorMonetario', '5', '0,05'],
  ['FormatarValorMonetario', '0,012', '0,12'],
  ['FormatarValorMonetario', '123456', '1.234,56'],
  ['FormatarValorMonetario', '123456789', '1234.567,89'],
  ['FormatarValorMonetario', 'abc', ''],
  ['MascaraValorSemZeros', '7', '7'],
  ['MascaraValorSemZeros', '75', ',75'],
  ['MascaraValorSemZeros', '0050', ',50'],
  ['MascaraValorSemZeros', '12345', '123,45'],
  ['MascaraValorSemZeros', '12345678', '123.456,78'],
  ['MascaraValorSemZeros', '123456789', '1234.567,89'],
  ['MascaraValorSemZeros', '-', ''],

  ['time', '0830', '08:30'],
  ['time', '08:30:1599', '08:30:15'],
  ['term', '0120270000001', '01/2027-0000001'],
  ['code', 'ab12c', 'a.b12c'],
  ['code', 'abcd.efgh.ijklm', 'abcd.efgh.ijkl'],
])('%s: %s -> %s', (name, typed, shown) => {
  expect(masks[name](typed)).toBe(shown)
  if (name !== 'FormatarAgenciaComDigito') expect(masks[name](shown)).toBe(shown)
})

test('masked texts read back', () => {
  expect(UnMaskCPF('123.456.789-01')).toBe('12345678901')
  expect(amountOf('1.234,56')).toBe(1234.56)
  expect(amountOf(',75')).toBe(0.75)
  expect(amountOf('7')).toBe(0.07)
  expect(amountOf('')).toBe(0)
})

test('an e-mail address tells only its owner which one it is', () => {
  expect(MascararEmail('marina.campos@exemplo.gov.br')).toBe('ma•••@exemplo.gov.br')
  expect(MascararEmail('a@exemplo.com')).toBe('a•••@exemplo.com')
  expect(MascararEmail('')).toBe('')
})
