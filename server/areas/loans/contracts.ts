/*
 * Lets a person see the loan contracts that wait for them and accept or reject each one. Listing
 * and counting go through pendingOf, while reading, accepting and rejecting one go through
 * pending, which refuses whatever was answered before or isn't theirs. Accepting also needs a
 * person who is free to take on debt and a margin that bears the instalment. The state lives in
 * the loan store, under the registration of the caller's link.
 */
import { formatDate, formatMoney } from '../../../src/app/text/formats.ts'
import * as contracts from '../../../src/areas/loans/contracts/contract.ts'
import { FACULTATIVA } from '../../../src/areas/loans/margins/records.ts'
import { waits } from '../../frame/waiting.ts'
import { accept, firstOf, type Loan, loans } from '../../people/loans.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import type { Kept } from '../../runtime/store.ts'
import { cents } from '../pay/taxes.ts'
import { mustBeFree } from './access.ts'
import { consigneeOf } from './consignees.ts'
import { marginsOf } from './margins.ts'

const pendingOf = ({ link }: Caller) =>
  loans.of(link!.registration).filter(({ state }) => state === 'pending')
/** For whoever asks again, since the first answer never reached them. */
const answers = {
  pending: '',
  accepted: 'Você já aceitou este contrato.',
  rejected: 'Você já rejeitou este contrato.',
}

/** The one that the person looks at, if it still waits for them. */
function pending(caller: Caller, cnpj: number, number: string) {
  // Lenders are stored as text and asked for as numbers, so they are compared as numbers:
  // '03918273000145' matches 3918273000145.
  const contract = loans
    .of(caller.link!.registration)
    .find(loan => Number(loan.lender) === cnpj && loan.number === number)
  // Callers get a loan that is still pending or don't go on at all, so none of them tests the
  // state again.
  if (contract?.state === 'pending') return contract
  return refuse(contract ? answers[contract.state] : 'Este contrato não espera a sua resposta.')
}
/** What may still be taken from each month's pay. */
const marginOf = ({ link }: Caller) =>
  marginsOf(link!).Margens.find(({ Tipo }) => Tipo === FACULTATIVA)?.Disponivel ?? 0

const asItem = (loan: Kept<Loan>) => ({
  Cnpj: Number(loan.lender),
  NomeConsignatario: consigneeOf(loan.lender)?.Nome ?? '',
  Numero: loan.number,
  ValorParcela: loan.instalment,
  QuantidadeParcelas: loan.of,
  ValorTotal: cents(loan.instalment * loan.of),
  // Pay comes on the first working days of the next month; what counts is the payroll.
  DataInicio: formatDate(`${firstOf(loan)}-01`),
  EmCarencia: Boolean(loan.grace),
})

waits('EmprestimoConsignado', caller => pendingOf(caller).length)
answer(contracts.CarregarPendentes, (_, caller) => ({ Response: { Lista: pendingOf(caller).map(asItem) } }))
answer(contracts.CarregarContrato, ({ Cnpj, numeroContrato }, caller) => {
  const loan = pending(caller, Number(Cnpj), numeroContrato)
  return {
    Response: {
      ...asItem(loan),
      ValorLiberado: loan.amount,
      DataContrato: formatDate(loan.signed),
      MargemDisponivel: marginOf(caller),
    },
  }
})

// Whoever may not take on debt hears so first, before the contract is even looked up. The margin
// is worked out anew here, as it may have shrunk since the contract was shown.
answer(contracts.AceitarContrato, ({ Contrato }, caller) => {
  mustBeFree(caller.person)
  const loan = pending(caller, Contrato.Cnpj, Contrato.Numero)
  const margin = marginOf(caller)
  // An instalment that equals the margin still fits: with 412.60 free, 412.60 is accepted and
  // 412.61 is refused.
  if (loan.instalment > margin)
    return refuse(
      `A parcela de ${formatMoney(loan.instalment)} não cabe na sua margem, que está em ${formatMoney(margin)} por mês.`,
    )
  accept(caller.link!.registration, loan)
  return {}
})
answer(contracts.RejeitarContrato, ({ Contrato }, caller) => {
  const loan = pending(caller, Contrato.Cnpj, Contrato.Numero)
  // The loan stays in the store with its new state, which lets pending tell a second request that
  // it was rejected already. Rejecting takes nothing on, so neither the margin nor a court order
  // matters.
  loans.change(caller.link!.registration, { ...loan, state: 'rejected' })
  return {}
})
