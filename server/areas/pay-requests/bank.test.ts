import { expect, test } from 'vitest'
import { writeRows } from '../../../src/app/filing/rows.ts'
import { contaOutros } from '../../../src/areas/pay-requests/bank/request-kinds.ts'
import { addRequest, fileRequest, requestsOf } from '../../filing/store.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { byName } from '../../people/people.ts'
import { inDays, setToday } from '../../runtime/clock.ts'
import './bank.ts'

const paulo = byName('Paulo')!
const change = (Conta: string, Banco = '904', Comprovante = '1') =>
  addRequest(paulo, {
    kind: 'ADSA2',
    metadata: writeRows([], contaOutros, [
      { Banco, Nome: '', Cnpj: '', Agencia: '0245-3', Conta, TipoConta: 'Conta-poupança', Comprovante },
    ]),
    attachments: [{ type: 'COMPCONTAOUT', document: 1 }],
  })

test('only what is granted changes the account, in part from the next month on, and nothing else', () => {
  setToday('2027-01-04')
  const { ContaSalario } = cadastroOf(paulo)
  const accounts = ['1111-1', '2222-2', '3333-X', '4444-4'].map(account => {
    fileRequest(paulo, change(account))
    setToday(inDays(1))
    requestsOf(paulo)
    return cadastroOf(paulo).ContaOutros.Conta
  })
  // Granted, returned for correction, granted in part, refused.
  expect(accounts).toEqual(['1111-1', '1111-1', '1111-1', '1111-1'])
  expect(cadastroOf(paulo).ProximaContaOutros).toMatchObject({ Conta: '3333-X', DataOpcao: '2027-02-01' })
  setToday('2027-02-01')
  expect(cadastroOf(paulo).ProximaContaOutros.Conta).toBe('')
  expect(cadastroOf(paulo)).toMatchObject({
    ContaSalario,
    ContaOutros: { Banco: { Nome: 'Banco Horizonte' }, Conta: '3333-X' },
  })
})

test.each([
  ['a lone hyphen', () => change('-'), 'Confira os dados da conta.'],
  ['an unknown bank', () => change('1234-5', '999'), 'Confira os dados da conta.'],
  ['the proof of another account', () => change('1234-5', '904', '2'), 'Anexe o comprovante da nova conta.'],
  ['the account in use', () => change('3333-X'), 'Você já tem esta conta.'],
  ['no account', () => addRequest(paulo, { kind: 'ADSA2' }), 'Informe a conta que você quer mudar.'],
])('%s is refused', (_, request, reason) => {
  expect(() => fileRequest(paulo, request())).toThrow(reason)
})
