import { writeRows } from '../../../src/app/filing/rows.ts'
import { contaSalario } from '../../../src/areas/pay-requests/bank/request-kinds.ts'
import { filledIn, seedRequests } from '../../filing/samples.ts'
import { cadastroOf, changeAccount } from '../../people/cadastro.ts'
import { byName } from '../../people/people.ts'
import { inDays } from '../../runtime/clock.ts'
import { seed } from '../../runtime/store.ts'

const received = 'Solicitação recebida.'

/** A change to the account that the person has by now, or to another one. */
const account = (name: string, Conta?: string) => {
  const { Banco, Agencia, Conta: present } = cadastroOf(byName(name)!).ContaSalario
  const Nome = `${Banco.Codigo} – ${Banco.Nome}`
  return writeRows([], contaSalario, [
    { Nome, Banco: Banco.Codigo, Cnpj: Banco.Cnpj, Agencia, Conta: Conta ?? present, Comprovante: '' },
  ])
}

seedRequests('Marina', () => [
  {
    kind: 'QXTPSOLADICOCUP',
    state: 'INDEFERIDO',
    ago: 300,
    known: true,
    text: '<p>O laudo do local de trabalho não aponta exposição.</p>',
    metadata: filledIn({ QXTPSOLADICOCUP: 'Concessão', QXTPADICOCUP: 'Insalubridade' }),
  },
])
seedRequests('João', () => [
  {
    kind: 'QXPRIOPAGEXANT',
    state: 'EM_ANALISE',
    ago: 9,
    text: received,
    metadata: filledIn({ QXTPRIOPAGEXANT: 'Doença grave', QXLAUDOEXANT: '2718/2025' }),
  },
])
seedRequests('Antônio', () => [
  { kind: 'ADSA2', state: 'DEFERIDO', ago: 75, known: true, metadata: account('Antônio') },
])
seed('conta trocada', () => {
  const antonio = byName('Antônio')!
  changeAccount(antonio, 'ContaSalario', { ...cadastroOf(antonio).ContaSalario, DataOpcao: inDays(-75) })
})
seedRequests('Helena', () => [
  { kind: 'ADSA2', state: 'EM_ANALISE', ago: 2, text: received, metadata: account('Helena', '70311-X') },
])
seedRequests('Antônio', () => [
  {
    kind: 'ADSA2',
    state: 'EM_PREPARACAO',
    ago: 1,
    text: '<p>O banco vai encerrar a sua agência. Informe uma nova conta.</p>',
  },
])
