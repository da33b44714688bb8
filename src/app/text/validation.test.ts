import { expect, test } from 'vitest'
import {
  EhParcelaDeContinuacao,
  TemSomenteNumerosLetras,
  typedDate,
  ValidaProfileLinkedin,
  ValidarAno,
  ValidarData,
} from './validation.ts'

const FOUR = 'Ano deve ter 4 dígitos'
test.each<[string, string, string]>([
  ['', 'Campo obrigatório', ''],
  ['000', 'Campo obrigatório', ''],
  ['202', FOUR, FOUR],
  ['0202', FOUR, FOUR],
  ['-202', FOUR, FOUR],
  ['02020', FOUR, FOUR],
  ['00000', FOUR, FOUR],
  ['abcd', FOUR, FOUR],
  ['2e3', FOUR, FOUR],
  ['1939', 'Ano deve ser maior ou igual a 1940', 'Ano deve ser maior ou igual a 1940'],
  ['1940', '', ''],
  ['9999', '', ''],
])('the year "%s"', (ano, required, optional) => {
  expect(ValidarAno(ano, true)).toBe(required)
  expect(ValidarAno(ano, false)).toBe(optional)
})

test.each([
  ['31/01/2027', '2027-01-31'],
  ['29-02.2000', '2000-02-29'],
  ['29/02/0000', '0000-02-29'],
  ['29/02/1900', ''],
  ['31/04/2020', ''],
  ['00/01/2020', ''],
  ['01/13/2020', ''],
  ['1/1/2020', ''],
  ['01/01/2020\n', ''],
  [' 01/01/2020', ''],
])('the date "%s"', (text, iso) => {
  expect(typedDate(text)).toBe(iso)
  expect(ValidarData(text)).toBe(iso !== '')
})

test('characters and forms', () => {
  expect(['aZ09', '', 'a b', 'é'].map(TemSomenteNumerosLetras)).toEqual([true, false, false, false])
  expect(['1.2', '12.30', '1', '', '1.2.3', 'a.1'].map(EhParcelaDeContinuacao)).toEqual([
    true,
    true,
    false,
    false,
    false,
    false,
  ])
  expect(
    ['https://www.linkedin.com/in/ana', 'linkedin.com/', 'LinkedIn.com/in/ana', 'linkedin.com'].map(
      ValidaProfileLinkedin,
    ),
  ).toEqual([true, true, false, false])
})
