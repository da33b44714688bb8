import { action, reply, screen } from '../../../runtime/contract.ts'
import { Binary, Text } from '../../../runtime/record.ts'
import { GetConsignacaoDetalheMargemResponseRec, GetConsignacaoMargemRestResponseRec } from './records.ts'

const GetDetalheMargemPDF = action(
  'GetDetalheMargemPDF',
  { grMatricula: Text, TokenJWT: Text },
  { ...reply, Response: Binary },
)
const detalhe = { ...reply, Detalhe: GetConsignacaoDetalheMargemResponseRec }

export const Consignacoes = screen('Consignacoes.Consignacoes', {})
export const CarregarMargens = Consignacoes.dataAction('Carregar', {
  ...reply,
  Margens: GetConsignacaoMargemRestResponseRec,
})
export const CarregarDetalheNoInicio = Consignacoes.dataAction('CarregarDetalhe', detalhe)
export const PdfNoInicio = Consignacoes.uses(GetDetalheMargemPDF)

/** One margin, or all without a kind. */
export const MargemDetalhe = screen('Consignacoes.MargemDetalhe', { TipoConsulta: Text })
export const CarregarDetalhe = MargemDetalhe.dataAction('CarregarDetalhe', detalhe)
export const PdfNoDetalhe = MargemDetalhe.uses(GetDetalheMargemPDF)

export const EmprestimoConsignado = screen('Consignacoes.EmprestimoConsignado', {})
export const OutrosDescontosFolha = screen('Consignacoes.OutrosDescontosFolha', {})
