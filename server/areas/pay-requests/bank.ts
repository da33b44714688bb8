import { isSameAccount, isWholeAccount } from '../../../src/app/bank/account.ts'
import { readRows } from '../../../src/app/filing/rows.ts'
import { CarregarDadosBancarios, CarregarRascunho } from '../../../src/areas/pay-requests/bank/contract.ts'
import {
  type ContaComProva,
  contaOutros,
  contaSalario,
} from '../../../src/areas/pay-requests/bank/request-kinds.ts'
import { ContaBancariaRec, GetDadosBancariosServidorResponseRec } from '../../../src/records/people/bank.ts'
import {
  asListItem,
  lastDraftOf,
  type Request,
  requestsOf,
  rulesFor,
  unfinishedOf,
} from '../../filing/store.ts'
import { bankOf } from '../../people/banks.ts'
import { cadastroOf, changeAccount } from '../../people/cadastro.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { nextMonth, today } from '../../runtime/clock.ts'

const KIND = 'ADSA2'

answer(CarregarRascunho, (_, session) => ({
  RequerimentoRascunho: lastDraftOf(session, KIND).RequerimentoRascunho,
  Solicitacoes: unfinishedOf(session, [KIND]).map(asListItem),
}))
answer(CarregarDadosBancarios, (_, { person, link }) => {
  const accounts = GetDadosBancariosServidorResponseRec(cadastroOf(person))
  const fetched =
    link?.status === 'Pensionista' ? { PensionistaFetch: accounts } : { ServidorFetch: accounts }
  // The accounts are the same under each link.
  const changes = requestsOf(person).filter(({ kind }) => kind === KIND)
  return { ...fetched, Solicitacoes: changes.map(asListItem) }
})

/** What is to change: the place of each account in the record, and the new one. */
const accountsIn = ({ metadata }: Request) => {
  const [salario]: ContaComProva[] = readRows(metadata, contaSalario)
  const [outros]: ContaComProva[] = readRows(metadata, contaOutros)
  return [
    ...(salario ? [{ place: 'ContaSalario' as const, account: salario }] : []),
    ...(outros ? [{ place: 'ContaOutros' as const, account: outros }] : []),
  ]
}

rulesFor([KIND], {
  filed(request, person) {
    const accounts = accountsIn(request)
    if (!accounts.length) refuse('Informe a conta que você quer mudar.')
    const attached = request.attachments.map(({ document }) => String(document))
    const facts = cadastroOf(person)
    for (const { place, account } of accounts) {
      if (!bankOf(account.Banco) || !isWholeAccount(account)) refuse('Confira os dados da conta.')
      if (isSameAccount(account, facts[place], facts[`Proxima${place}`])) refuse('Você já tem esta conta.')
      if (!attached.includes(account.Comprovante)) refuse('Anexe o comprovante da nova conta.')
    }
  },
  inPart: () => 'a mudança vale a partir do próximo mês',
  granted(request, person) {
    const DataOpcao = request.state === 'DEFERIDO' ? today() : `${nextMonth()}-01`
    for (const { place, account } of accountsIn(request)) {
      const { Agencia, Conta, TipoConta = 'Conta-salário' } = account
      const Banco = bankOf(account.Banco)!
      changeAccount(person, place, ContaBancariaRec({ Banco, Agencia, Conta, TipoConta, DataOpcao }))
    }
  },
})
