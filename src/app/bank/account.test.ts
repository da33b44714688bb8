import { expect, test } from 'vitest'
import { ContaBancariaRec } from '../../records/people/bank.ts'
import { isSameAccount, isWholeAccount, mascaraAgencia, mascaraConta } from './account.ts'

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

const salario = { Banco: '901', Cnpj: '', Nome: '', Agencia: '0334-4', Conta: '05926-5' }
test.each([
  ['as it is offered', { Agencia: '0334-4', Conta: '05926-5' }, true],
  ['without hyphens', { Agencia: '03344', Conta: '059265' }, true],
  ['without what needn’t be there', { Agencia: '0334', Conta: '5926-5' }, true],
  ['at another branch', { Agencia: '0335-2', Conta: '05926-5' }, false],
  ['with another number', { Agencia: '0334-4', Conta: '05926-6' }, false],
])('an account that the server writes %s is the same: %s', (_, written, same) => {
  const atual = ContaBancariaRec({
    Banco: { Codigo: '901', Nome: '', Cnpj: '' },
    TipoConta: 'Conta-salário',
    ...written,
  })
  expect(isSameAccount(salario, atual, ContaBancariaRec())).toBe(same)
})
