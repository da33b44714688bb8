import { ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'
import { AnexoItemRec } from '../../records/requests/files.ts'
import { type Inputs, type Outputs, own, reply, screen } from '../../runtime/contract.ts'
import { Bool, DateOnly, LongInteger, list, Text } from '../../runtime/record.ts'
import {
  DesligamentoRec,
  GetDesligamentoMotivosResponseRec,
  GetEstagiarioResponseRec,
  GetRecessosEstatisticasResponseRec,
  GetRecessosPeriodosAquisitivosResponseRec,
  PostEstagiarioSolicitacaoRecessoRestRequestRec,
  PostEstagiarioSolicitacaoResponseRec,
  PostEstagiarioSolicitacoesRec,
  RecessoRec,
} from './records.ts'

export const Estagiario = screen('Estagiario.Estagiario', {})
export const CarregarEstagio = Estagiario.dataAction('CarregarDados', {
  ...reply,
  ResponseEstagiario: GetEstagiarioResponseRec,
  ResponseEstatisticas: GetRecessosEstatisticasResponseRec,
  /** The one under way, or the next. */
  ProximoRecesso: RecessoRec,
})

export const ConsultarRecesso = screen('Estagiario.ConsultarRecesso', {})
export const CarregarRecessos = ConsultarRecesso.dataAction('CarregarDados', {
  IsSucesso: Bool,
  MensagemErro: Text,
  ResponseEstagiario: GetEstagiarioResponseRec,
  ResponseEstatisticas: GetRecessosEstatisticasResponseRec,
  ResponsePeriodosAquisitivos: list(GetRecessosPeriodosAquisitivosResponseRec),
})
export const PostEstagiarioSolicitacaoRecesso = ConsultarRecesso.serverAction(
  'PostEstagiarioSolicitacaoRecesso',
  { TokenJWT: Text, Request: PostEstagiarioSolicitacaoRecessoRestRequestRec },
  { ...reply, Response: PostEstagiarioSolicitacaoResponseRec },
)

export const SolicitarDesligamento = screen('Estagiario.SolicitarDesligamento', {
  /** The request that came back; without one, the server finds it. */
  CodigoRequerimento: Text,
})
const carregarDesligamento = SolicitarDesligamento.dataAction('CarregarDados', {
  ...reply,
  Motivos: list(GetDesligamentoMotivosResponseRec),
  // The rest is found among the intern's data and requests.
  /** What came back to be corrected. */
  Solicitacao: own(PostEstagiarioSolicitacoesRec),
  Anexos: own(list(AnexoItemRec)),
  ObservacaoGestor: own(Text),
  /** One that is being decided: until then there can be no other. */
  EmAnalise: own(ListaRequerimentoRestDTOItemRec),
  /** The last day, once it was granted: then there is nothing more to ask for. */
  DataDesligamento: own(DateOnly),
})
export const CarregarDesligamento = Object.assign(carregarDesligamento, {
  complete: async (
    { Motivos }: Outputs<typeof carregarDesligamento>,
    { CodigoRequerimento }: Inputs<typeof carregarDesligamento>,
  ) => (await import('./asked.ts')).pedido(Motivos, Number(CodigoRequerimento)),
})
export const SolicitarDesligamentoEstagiario = SolicitarDesligamento.serverAction(
  'SolicitarDesligamentoEstagiario',
  { Request: DesligamentoRec, TokenJwt: Text },
  { ...reply, CodigoRequerimento: own(LongInteger) },
)
