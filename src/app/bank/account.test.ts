import { expect, test } from 'vitest'
import { isWholeAccount, mascaraAgencia, mascaraConta } from './account.ts'

test.each([
  ['1234567', '123456-7'],
  ['1234-56', '12345-6'],
  ['1234x', '1234-X'],
  ['7', '-7'],
  ['12😀34-x', '1234-X'],
  ['123X4', '123-4'],
  ['😀', ''],
])('an account typed as %s reads %s', (typed, shown) => {
  expect(mascaraConta(typed)).toBe(shown)
})

test.each([
  ['12345', '1234'],
  ['0.45-2', '0452'],
  ['04😀52', '0452'],
])('a branch typed as %s reads %s', (typed, shown) => {
  expect(mascaraAgencia(typed)).toBe(shown)
})

const conta = { Banco: '901', Cnpj: '', Nome: '', Agencia: '0452-X', Conta: '12345-X' }
test.each([
  ['a check digit may be an X', {}, true],
  ['a branch may come without its check digit', { Agencia: '0001' }, true],
  ['a lone hyphen is no account', { Conta: '-' }, false],
  ['nor is a check digit alone', { Conta: '-7' }, false],
  ['nor are letters', { Conta: 'ABC-1' }, false],
  ['three digits are no branch', { Agencia: '045' }, false],
  ['there is a bank', { Banco: '' }, false],
  ['a type that is asked for is told', { TipoConta: '' }, false],
])('%s', (_, change, whole) => {
  expect(isWholeAccount({ ...conta, ...change })).toBe(whole)
})
