import { CarregarAcoes } from '../../../src/areas/pay-papers/lawsuits/contract.ts'
import { offer } from '../../frame/permissions.ts'
import { answer } from '../../runtime/answer.ts'
import { lawsuitsOf } from '../pay/lawsuits.ts'
import { payslipsOf } from '../pay/payroll.ts'

offer('PagamentoDecisaoJudicialDetalhe', ({ link }) => Boolean(link && lawsuitsOf(link.registration).length))
answer(CarregarAcoes, (_, { link }) => {
  if (!link) return {}
  const payslips = payslipsOf(link).filter(({ Previa }) => !Previa)
  return {
    AcoesJudiciais: lawsuitsOf(link.registration).map(({ number, subject, court, filed, rubrica }) => ({
      NumeroProcesso: number,
      Assunto: subject,
      Juizo: court,
      DataAjuizamentoTimestamp: Date.parse(filed),
      Pagamentos: payslips.flatMap(({ Rendimentos, ...month }) =>
        Rendimentos.filter(({ Nome }) => Nome === rubrica).map(({ Valor }) => ({ ...month, Valor })),
      ),
    })),
  }
})
