import { expect, test } from 'vitest'
import { cpf, cpfInstituidor, dataVersao, FormatarCPFInstituidor, horas, mes, numero } from './fields.ts'

test.each([
  ['31415926590', '314.159.265-90', true],
  ['314159265901', '314.159.265-901', false],
  ['3141592659', '3141592659', false],
  ['314.159.265-90', '314.159.265-90', true],
])('the payer’s CPF %s becomes %s when its box is left', (typed, shown, right) => {
  expect([FormatarCPFInstituidor(typed), !cpfInstituidor.wrong(shown)]).toEqual([shown, right])
})

test.each([
  [cpf, '314.159.265-9', false],
  [mes, '13', false],
  [mes, '7', true],
  [horas, '24:00:00', false],
  [horas, '10:32', false],
  [horas, '10:32:05', true],
  [dataVersao, '31/02/2027', false],
  [dataVersao, '01/02/202', false],
  [dataVersao, '01/02/2027', true],
])('%o takes %s: %s', ({ wrong }, text, right) => {
  expect(!wrong(text)).toBe(right)
})

test('a number is read in small letters too, and takes no more than it has', () => {
  expect(numero.mask!('abcde')).toBe('A.BCDE')
  expect(numero.mask!('m4s7d5wbaqg7pdxek83p3knjx')).toBe('M4S7.D5WB.AQG7.PDXE.K83P.3KNJ')
})

test.each([
  ['103205', '10:32:05'],
  ['às 10:32:05', '10:32:05'],
  ['01/02/2027 às 10:32:05', '10:32:05'],
])('of %s the box for the time takes %s', (copied, taken) => {
  expect(horas.mask!(copied)).toBe(taken)
})
