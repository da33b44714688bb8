import { type Conta, isWholeAccount } from '../../../src/app/bank/account.ts'
import { readRows } from '../../../src/app/filing/rows.ts'
import { CarregarDadosBancarios, CarregarRascunho } from '../../../src/areas/pay-requests/bank/contract.ts'
import { contaOutros, contaSalario } from '../../../src/areas/pay-requests/bank/request-kinds.ts'
import { ContaBancariaRec, GetDadosBancariosServidorResponseRec } from '../../../src/records/people/bank.ts'
import { asListItem, draftsOf, type Request, requestsOf, rulesFor } from '../../filing/store.ts'
import { bankOf } from '../../people/banks.ts'
import { cadastroOf, changeCadastro } from '../../people/cadastro.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'

const KIND = 'ADSA2'

answer(CarregarRascunho, (_, session) => ({ Solicitacoes: draftsOf(session, [KIND]).map(asListItem) }))
answer(CarregarDadosBancarios, (_, { person, link }) => {
  const accounts = GetDadosBancariosServidorResponseRec(cadastroOf(person))
  const sent = requestsOf(person).find(({ kind, state }) => kind === KIND && state === 'EM_ANALISE')
  const fetched =
    link?.status === 'Pensionista' ? { PensionistaFetch: accounts } : { ServidorFetch: accounts }
  return { ...fetched, CodigoEmAnalise: sent?.id }
})

const accountsIn = ({ metadata }: Request): { salario?: Conta; outros?: Conta } => ({
  salario: readRows(metadata, contaSalario)[0],
  outros: readRows(metadata, contaOutros)[0],
})
const asAccount = ({ Banco, Agencia, Conta, TipoConta = 'Conta-salário' }: Conta) =>
  ContaBancariaRec({ Banco: bankOf(Banco)!, Agencia, Conta, TipoConta, DataOpcao: today() })

rulesFor([KIND], {
  filed(request) {
    const accounts = Object.values(accountsIn(request)).filter(Boolean)
    if (!accounts.length) refuse('Informe a conta que você quer mudar.')
    for (const account of accounts)
      if (!bankOf(account.Banco) || !isWholeAccount(account)) refuse('Confira os dados da conta.')
  },
  granted(request, person) {
    const { salario, outros } = accountsIn(request)
    changeCadastro(person, {
      ...(salario && { ContaSalario: asAccount(salario) }),
      ...(outros && { ContaOutros: asAccount(outros) }),
    })
  },
})
