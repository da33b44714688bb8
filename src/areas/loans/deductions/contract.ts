import { hidden, reply, screen } from '../../../runtime/contract.ts'
import { LongInteger, list, Text } from '../../../runtime/record.ts'
import {
  ConsignatarioRec,
  ConsignatariosAutorizadosListaItemRec,
  PostConsignacaoCancelamentoRequestRec,
  PostConsignacaoRestabelecimentoRequestRec,
} from '../records.ts'

const autorizacoes = {
  ...reply,
  AutorizacoesDoConsignatarioFetch: list(ConsignatariosAutorizadosListaItemRec),
}

export const AutorizarDescontoFolhaCadastro = screen('Consignacoes.AutorizarDescontoFolhaCadastro', {})
export const CarregarCadastro = AutorizarDescontoFolhaCadastro.dataAction('Carregar', {
  ...reply,
  Consignatarios: list(ConsignatarioRec),
})
export const AutorizarDesconto = AutorizarDescontoFolhaCadastro.serverAction(
  'AutorizarDescontoFolha',
  { TokenJWT: Text, Cnpj: LongInteger },
  reply,
)

export const AutorizacaoDescontoFolhaConsulta = screen('Consignacoes.AutorizacaoDescontoFolhaConsulta', {})
export const CarregarConsulta = AutorizacaoDescontoFolhaConsulta.dataAction('Carregar', autorizacoes)
export const AutorizacaoDescontoFolhaCancelamento = screen(
  'Consignacoes.AutorizacaoDescontoFolhaCancelamento',
  {},
)
export const CarregarCancelamento = AutorizacaoDescontoFolhaCancelamento.dataAction('Carregar', autorizacoes)
export const AutorizacaoDescontoFolhaReativacao = screen(
  'Consignacoes.AutorizacaoDescontoFolhaReativacao',
  {},
)
export const CarregarReativacao = AutorizacaoDescontoFolhaReativacao.dataAction('Carregar', autorizacoes)

/** One authorisation, as the list has it. */
export const AutorizacaoDescontoFolhaDetalhe = screen('Consignacoes.AutorizacaoDescontoFolhaDetalhe', {
  AutorizacaoItemJSON: hidden(Text),
})
export const CancelarAutorizacao = AutorizacaoDescontoFolhaDetalhe.serverAction(
  'CancelarAutorizacaoDesconto',
  { TokenJWT: Text, Request: PostConsignacaoCancelamentoRequestRec },
  reply,
)
export const RestabelecerAutorizacao = AutorizacaoDescontoFolhaDetalhe.serverAction(
  'RestabelecerAutorizacaoDesconto',
  { TokenJWT: Text, Request: PostConsignacaoRestabelecimentoRequestRec },
  reply,
)
