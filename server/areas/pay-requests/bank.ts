import { isSameAccount, isWholeAccount } from '../../../src/app/bank/account.ts'
import { readRows } from '../../../src/app/filing/rows.ts'
import { CarregarDadosBancarios, CarregarRascunho } from '../../../src/areas/pay-requests/bank/contract.ts'
import {
  type ContaComProva,
  contaOutros,
  contaSalario,
} from '../../../src/areas/pay-requests/bank/request-kinds.ts'
import { ContaBancariaRec, GetDadosBancariosServidorResponseRec } from '../../../src/records/people/bank.ts'
import { asListItem, draftsOf, type Request, requestsOf, rulesFor } from '../../filing/store.ts'
import { bankOf } from '../../people/banks.ts'
import { cadastroOf, changeAccount } from '../../people/cadastro.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { nextMonth } from '../../runtime/clock.ts'

const KIND = 'ADSA2'

answer(CarregarRascunho, (_, session) => ({ Solicitacoes: draftsOf(session, [KIND]).map(asListItem) }))
answer(CarregarDadosBancarios, (_, { person, link }) => {
  const accounts = GetDadosBancariosServidorResponseRec(cadastroOf(person))
  const sent = requestsOf(person).find(({ kind, state }) => kind === KIND && state === 'EM_ANALISE')
  const fetched =
    link?.status === 'Pensionista' ? { PensionistaFetch: accounts } : { ServidorFetch: accounts }
  return { ...fetched, CodigoEmAnalise: sent?.id }
})

const accountsIn = ({ metadata }: Request): { salario?: ContaComProva; outros?: ContaComProva } => ({
  salario: readRows(metadata, contaSalario)[0],
  outros: readRows(metadata, contaOutros)[0],
})

rulesFor([KIND], {
  filed(request, person) {
    const { salario, outros } = accountsIn(request)
    const accounts = [salario, outros].filter(account => account !== undefined)
    if (!accounts.length) refuse('Informe a conta que você quer mudar.')
    for (const account of accounts)
      if (!bankOf(account.Banco) || !isWholeAccount(account)) refuse('Confira os dados da conta.')
    const { ContaSalario, ContaOutros } = cadastroOf(person)
    if ((salario && isSameAccount(salario, ContaSalario)) || (outros && isSameAccount(outros, ContaOutros)))
      refuse('Você já usa esta conta.')
    const attached = request.attachments.map(({ document }) => String(document))
    if (!accounts.every(({ Comprovante }) => attached.includes(Comprovante)))
      refuse('Anexe o comprovante da nova conta.')
  },
  granted(request, person) {
    const decided = request.modified.slice(0, 10)
    // In part: not at once, as the decision says.
    const DataOpcao = request.state === 'DEFERIDO' ? decided : `${nextMonth(decided)}-01`
    const { salario, outros } = accountsIn(request)
    for (const [name, account] of [
      ['ContaSalario', salario],
      ['ContaOutros', outros],
    ] as const) {
      if (!account) continue
      const { Banco, Agencia, Conta, TipoConta = 'Conta-salário' } = account
      changeAccount(
        person,
        name,
        ContaBancariaRec({ Banco: bankOf(Banco)!, Agencia, Conta, TipoConta, DataOpcao }),
      )
    }
  },
})
