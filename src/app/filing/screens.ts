import { PostDarCienciaRequerimentoRequestRec } from '../../records/requests/request.ts'
import { action, reply, screen } from '../../runtime/contract.ts'
import { Bool, DateOnly, Integer, Text } from '../../runtime/record.ts'

// The screens of the person's requests, to which wizards and lists lead, and what a request's actions call.

export const SolicitacoesConsulta = screen('Solicitacoes.SolicitacoesConsulta', {
  /** Lists only what waits for the person. */
  Preparacao: Bool,
  /** Lists only the onboarding requests. */
  IngressoServidor: Bool,
  PesquisaNumeroPacote: Text,
  PesquisaAPartirDe: DateOnly,
  PesquisaTipoSolicitacao: Text,
  PesquisaSituacao: Text,
})

export const SolicitacaoDetalhe = screen('Solicitacoes.SolicitacaoDetalhe', {
  NumeroRequerimento: Text,
  IsVRDA: Bool,
})

export const DarCienciaRequerimento = action(
  'DarCienciaRequerimento',
  { TokenJWT: Text, Request: PostDarCienciaRequerimentoRequestRec },
  reply,
)

export const MotivoExclusao = screen('CadastroDependente.MotivoExclusao', {})
/** Gives what is being typed the time to arrive. */
export const EsperarMotivo = MotivoExclusao.serverAction('Sleep', { SleepInMs: Integer }, {})
