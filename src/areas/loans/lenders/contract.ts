import { reply, screen } from '../../../runtime/contract.ts'
import { list, Text } from '../../../runtime/record.ts'
import { ConsignatariosAutorizadosListaItemRec, PostConsignacaoCancelamentoRequestRec } from '../records.ts'
import {
  ContratoPortabilidadeDisponiveisRec,
  GetConsignatarioListarResponseRec,
  PostConsignacaoAutorizacaoJsonRec,
  TipoConsigncacaoItemRec,
} from './records.ts'

export const AutorizarConsignatarioCadastro = screen('Consignacoes.AutorizarConsignatarioCadastro', {})
export const CarregarCadastro = AutorizarConsignatarioCadastro.dataAction('Carregar', {
  ...reply,
  TiposConsignacao: list(TipoConsigncacaoItemRec),
  Consignatarios: list(GetConsignatarioListarResponseRec),
  ContratosPortabilidade: list(ContratoPortabilidadeDisponiveisRec),
  EmailInstitucional: Text,
  EmailPessoal: Text,
})
export const AutorizarConsignatario = AutorizarConsignatarioCadastro.serverAction(
  'AutorizarConsignatario',
  { TokenJWT: Text, TipoConsignacao: Text, Request: PostConsignacaoAutorizacaoJsonRec },
  reply,
)

const autorizadas = { ...reply, ConsignatariasAutorizadasFetch: list(ConsignatariosAutorizadosListaItemRec) }
export const AutorizacaoConsignatarioConsulta = screen('Consignacoes.AutorizacaoConsignatarioConsulta', {})
export const CarregarConsulta = AutorizacaoConsignatarioConsulta.dataAction('Carregar', autorizadas, {
  /** "ATIVAS", "CANCELADAS", or all. */
  values: { DropdAutorizadas: Text },
})

export const AutorizacaoConsignatarioCancelamento = screen(
  'Consignacoes.AutorizacaoConsignatarioCancelamento',
  {},
)
export const CarregarCancelamento = AutorizacaoConsignatarioCancelamento.dataAction('Carregar', autorizadas)
export const CancelarAutorizacao = AutorizacaoConsignatarioCancelamento.serverAction(
  'CancelarAutorizacaoConsignatario',
  { TokenJWT: Text, Request: PostConsignacaoCancelamentoRequestRec },
  reply,
)
