import { hidden, reply, screen } from '../../../runtime/contract.ts'
import { Bool, LongInteger, list, record, Text } from '../../../runtime/record.ts'
import { ConsignacaoExtratoRestRec, ContratoItemRec, ParcelaItemRec } from '../records.ts'

const ativosEInativos = {
  ...reply,
  ExtratoConsignacaoListaFetch: ConsignacaoExtratoRestRec,
  ExtratoConsignacaoListaFetchInativa: ConsignacaoExtratoRestRec,
}

/** All that is taken from the pay, or with `Ativas` only what still is. */
export const ExtratoConsulta = screen('Consignacoes.ExtratoConsulta', { Ativas: Bool })
export const CarregarExtrato = ExtratoConsulta.dataAction('Carregar', {
  ...reply,
  ExtratoConsignacaoListaFetch: ConsignacaoExtratoRestRec,
})

export const ExtratoEmprestimoConsignado = screen('Consignacoes.ExtratoEmprestimoConsignado', {})
export const CarregarEmprestimos = ExtratoEmprestimoConsignado.dataAction('Carregar', ativosEInativos)

export const ExtratoDescontoFolha = screen('Consignacoes.ExtratoDescontoFolha', {})
export const CarregarDescontos = ExtratoDescontoFolha.dataAction('Carregar', ativosEInativos)

export const ExtratoDetalhe = screen('Consignacoes.ExtratoDetalhe', { Cnpj: LongInteger, Numero: Text })
export const CarregarDetalhe = ExtratoDetalhe.dataAction('Carregar', {
  ...reply,
  ContratoCarregar: ContratoItemRec,
  /** Its instalments. */
  ExtratoConsignacaoListaFetch: record({ Parcelas: list(ParcelaItemRec) }),
})

/** The instalments of a contract that a statement has loaded. */
export const DemonstrativoParcelas = screen('Consignacoes.DemonstrativoParcelas', {
  ExtratoItemContratoJSON: hidden(Text),
})
