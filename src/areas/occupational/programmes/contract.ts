import { AgenciaRec } from '../../../records/people/bank.ts'
import { GetServidorRestResponseRec } from '../../../records/people/servant.ts'
import { GetUnidadeGestoraResponseRec } from '../../../records/people/units.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { LongInteger, list, Text } from '../../../runtime/record.ts'
import {
  FiltroGruposRec,
  GetGruposResponseRec,
  GetInscricoesResponseRec,
  GetOrgaoResponseRec,
  GetPromocaoSaudeInscricaoDetalheResponseRec,
  PostPromocaoSaudeInscricoesRequestRec,
  UnidadeUfItemRec,
} from './records.ts'

export const PromocaoSaudeT1 = screen('PromocaoSaude.PromocaoSaudeT1', {})
export const GetListaInscricoes = PromocaoSaudeT1.dataAction('GetListaInscricoes', {
  ...reply,
  Inscricoes: list(GetInscricoesResponseRec),
})
const enrolment = { Codigo: LongInteger, TokenJWT: Text }
export const CancelarInscricao = PromocaoSaudeT1.serverAction('CancelarInscricao', enrolment, reply)
export const ReativarInscricao = PromocaoSaudeT1.serverAction('ReativarInscricao', enrolment, reply)

export const PromocaoSaudeT2 = screen('PromocaoSaude.PromocaoSaudeT2', {})
export const GetListaOrgao = PromocaoSaudeT2.dataAction('GetListaOrgao', {
  MensagemErro: Text,
  ListaOrgaos: list(GetOrgaoResponseRec),
})
export const GetTemasInteresse = PromocaoSaudeT2.dataAction('GetTemasInteresse', {
  MensagemErro: Text,
  ListaDeTemas: list(AgenciaRec),
})
export const GetListaUF2 = PromocaoSaudeT2.dataAction('GetListaUF2', {
  ...reply,
  ListaUF: list(UnidadeUfItemRec),
})
export const ListarAreasSaude = PromocaoSaudeT2.dataAction('ListarAreasSaude', {
  MensagemErro: Text,
  ListaDeAreas: list(AgenciaRec),
})
export const GetUnidadeGestoraFetch = PromocaoSaudeT2.dataAction('GetUnidadeGestoraFetch', {
  ...reply,
  UnidadeGestoraFetch: GetUnidadeGestoraResponseRec,
})
export const GetListaGrupos = PromocaoSaudeT2.dataAction(
  'GetListaGrupos',
  { ...reply, ListaGrupos: list(GetGruposResponseRec) },
  { values: { Filtro: FiltroGruposRec } },
)

/** `id` is an enrolment for whoever comes from the list of them, else a group. */
export const PromocaoSaudeDetalhe = screen('PromocaoSaude.PromocaoSaudeDetalhe', {
  id: LongInteger,
  TelaOrigemChamada: Text,
})
export const InscricaoDetalhada = PromocaoSaudeDetalhe.dataAction('InscricaoDetalhada', {
  MensagemErro: Text,
  Response: GetPromocaoSaudeInscricaoDetalheResponseRec,
})
export const ListarMotivosInscricao2 = PromocaoSaudeDetalhe.dataAction('ListarMotivosInscricao2', {
  ...reply,
  Response: list(AgenciaRec),
})
export const InfosUsuario = PromocaoSaudeDetalhe.dataAction('InfosUsuario', {
  Response: GetServidorRestResponseRec,
})
export const PostPromocaoSaudeInscricoes = PromocaoSaudeDetalhe.serverAction(
  'PostPromocaoSaudeInscricoes',
  { Request: PostPromocaoSaudeInscricoesRequestRec, TokenJWT: Text },
  reply,
)
