import { formatDate } from '../../../src/app/text/formats.ts'
import * as contracts from '../../../src/areas/loans/contracts/contract.ts'
import { FACULTATIVA } from '../../../src/areas/loans/margins/records.ts'
import { accept, firstOf, type Loan, loans } from '../../people/loans.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import type { Kept } from '../../runtime/store.ts'
import { cents } from '../pay/taxes.ts'
import { mustBeFree } from './access.ts'
import { consigneeOf } from './consignees.ts'
import { marginsOf } from './margins.ts'

const pendingOf = ({ link }: Caller) =>
  loans.of(link!.registration).filter(({ state }) => state === 'pending')

/** The one that the person looks at, if it still waits for them. */
function pending(caller: Caller, cnpj: number, number: string) {
  const contract = pendingOf(caller).find(loan => Number(loan.lender) === cnpj && loan.number === number)
  return contract ?? refuse('Este contrato não espera mais a sua resposta.')
}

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

answer(contracts.CarregarPendentes, (_, caller) => ({ Response: { Lista: pendingOf(caller).map(asItem) } }))
answer(contracts.CarregarContrato, ({ Cnpj, numeroContrato }, caller) => {
  const loan = pending(caller, Number(Cnpj), numeroContrato)
  const { Disponivel = 0 } = marginsOf(caller.link!).Margens.find(({ Tipo }) => Tipo === FACULTATIVA) ?? {}
  return {
    Response: {
      ...asItem(loan),
      ValorLiberado: loan.amount,
      DataContrato: formatDate(loan.signed),
      MargemDisponivel: Disponivel,
    },
  }
})

answer(contracts.AceitarContrato, ({ Contrato }, caller) => {
  mustBeFree(caller.person)
  accept(caller.link!.registration, pending(caller, Contrato.Cnpj, Contrato.Numero))
  return {}
})
answer(contracts.RejeitarContrato, ({ Contrato }, caller) => {
  const loan = pending(caller, Contrato.Cnpj, Contrato.Numero)
  loans.change(caller.link!.registration, { ...loan, state: 'rejected' })
  return {}
})
