import { expect, test } from 'vitest'
import { FormatarTelefone, problemaDoTelefone, problemasDosTelefones, telefoneDe } from './phone.ts'

test.each([
  ['6', '(6'],
  ['613', '(61) 3'],
  ['6133214321', '(61) 3321-4321'],
  ['(61) 98765-43210', '(61) 98765-4321'],
  ['+55 91 98765-4321', '(91) 98765-4321'],
  ['0055 91 98765-4321', '(91) 98765-4321'],
  ['061 98765-4321', '(61) 98765-4321'],
  ['(55) 99876-54321', '(55) 99876-5432'],
])('a number typed as %s reads %s', (typed, read) => {
  expect(FormatarTelefone(typed)).toBe(read)
  expect(FormatarTelefone(read)).toBe(read)
})

test('what is typed in one piece is kept by area code and number', () => {
  expect(telefoneDe('(61) 98765-4321')).toEqual({
    Ddi: '55',
    Ddd: '61',
    Numero: '987654321',
    Formatado: '(61) 98765-4321',
  })
  expect(telefoneDe('')).toEqual({ Ddi: '', Ddd: '', Numero: '', Formatado: '' })
})

test.each([
  ['', '', ''],
  ['61987654321', '', 'fixo'],
  ['6133214321', 'celular', ''],
  ['0619876543', 'celular', 'fixo'],
  ['6198765', 'celular', 'fixo'],
])('the number %s is wrong as: %s %s', (typed, mobile, landline) => {
  expect(Boolean(problemaDoTelefone(telefoneDe(typed)))).toBe(Boolean(mobile))
  expect(Boolean(problemaDoTelefone(telefoneDe(typed), 'fixo'))).toBe(Boolean(landline))
})

test.each([
  ['', '', true],
  ['61987654321', '', false],
  ['', '6133214321', false],
])('with "%s" and "%s" nobody can be reached: %s', (celular, fixo, isWrong) => {
  const problems = problemasDosTelefones({
    TelefoneCelular: telefoneDe(celular),
    TelefoneFixo: telefoneDe(fixo),
  })
  expect(Object.values(problems).some(Boolean)).toBe(isWrong)
})
