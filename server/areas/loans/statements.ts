/*
 * Answers the statement screens with the consignments of the caller's own link: all in one list,
 * loans or other deductions split by whether they still run, or a single contract. The contracts
 * come ready-made from consignations.ts; here they are only chosen and wrapped.
 */
import * as statements from '../../../src/areas/loans/statements/contract.ts'
import type { Link } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { consignationOf, consignationsOf, deductionContractsOf, loanContractsOf } from './consignations.ts'

// With Ativas set, only running contracts pass; without it, the ended ones come too.
answer(statements.CarregarExtrato, ({ Ativas }, { link }) => ({
  ExtratoConsignacaoListaFetch: {
    Contratos: consignationsOf(link!).filter(({ IsAtivo }) => IsAtivo || !Ativas),
  },
}))

/**
 * The contracts are worked out once and then divided, so each lands in exactly one of the two
 * lists.
 */
const split = (contractsOf: (link: Link) => ReturnType<typeof consignationsOf>, link: Link) => {
  const contracts = contractsOf(link)
  return {
    ExtratoConsignacaoListaFetch: { Contratos: contracts.filter(({ IsAtivo }) => IsAtivo) },
    ExtratoConsignacaoListaFetchInativa: { Contratos: contracts.filter(({ IsAtivo }) => !IsAtivo) },
  }
}
answer(statements.CarregarEmprestimos, (_, { link }) => split(loanContractsOf, link!))
answer(statements.CarregarDescontos, (_, { link }) => split(deductionContractsOf, link!))

// The key is sought among the contracts of this link alone, so one from somebody else's statement
// is refused like an unknown one.
answer(statements.CarregarDetalhe, (key, { link }) => {
  const ContratoCarregar = consignationOf(link!, key) ?? refuse('Este contrato não está no seu extrato.')
  return { ContratoCarregar, ExtratoConsignacaoListaFetch: { Parcelas: ContratoCarregar.Parcelas } }
})
