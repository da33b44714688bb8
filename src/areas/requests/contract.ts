import {
  GetRequerimentoPesquisarDetalheResponseRec,
  ListaRequerimentoRestDTOItemRec,
} from '../../records/requests/filed.ts'
import { action, reply, screen } from '../../runtime/contract.ts'
import { Bool, DateOnly, Integer, LongInteger, list, Text } from '../../runtime/record.ts'
import {
  GetAvaliacaoServicosConsultarResponseRec,
  HistoricoItemRec,
  PostAvaliacaoServicosAvaliarRequestRec,
  PostDarCienciaRequerimentoRequestRec,
  RequerimentoObterQuantidadeSituacaoRec,
  RequerimentoQXINGRESSORec,
  SolicitacoesBadgeNovoRecord,
  TiposServicosFuncionalidadesCategoriasServicosFuncionalidadesRecord,
} from './records.ts'

/** How many requests wait for the person: drafts, prepared ones and those that came back. */
const quantidade = { QuantidadeIconeGestor: LongInteger }

export const SolicitacoesConsulta = screen('Solicitacoes.SolicitacoesConsulta', {
  /** Lists only what waits for the person. */
  Preparacao: Bool,
  /** Lists only the onboarding requests. */
  IngressoServidor: Bool,
  PesquisaTipoSolicitacao: Text,
})
export const CarregarSolicitacoes = SolicitacoesConsulta.dataAction(
  'Carregar',
  {
    ...reply,
    ListaRequerimentos: list(ListaRequerimentoRestDTOItemRec),
    ListaRequerimentoQXINGRESSO: list(RequerimentoQXINGRESSORec),
    Quantidades: list(RequerimentoObterQuantidadeSituacaoRec),
  },
  { values: { PesquisaNumeroPacote: Text, PesquisaAPartirDe: DateOnly, PesquisaSituacao: Text } },
)
export const ContarNaConsulta = SolicitacoesConsulta.dataAction(
  'CarregarQuantidadePreparacaoCorrecao',
  quantidade,
)
export const GetTiposServicosFuncionalidades = SolicitacoesConsulta.dataSet(
  'GetTiposServicosFuncionalidades',
  TiposServicosFuncionalidadesCategoriasServicosFuncionalidadesRecord,
)
export const CalculaPeriodoAtual = SolicitacoesConsulta.serverAction(
  'CalculaPeriodoAtual',
  {},
  { PeriodoInicio: DateOnly, PeriodoFim: DateOnly },
)

export const SolicitacaoDetalhe = screen('Solicitacoes.SolicitacaoDetalhe', {
  NumeroRequerimento: Text,
  IsVRDA: Bool,
})
export const CarregarSolicitacao = SolicitacaoDetalhe.dataAction('Carregar', {
  Sucesso: Bool,
  mensagemErro: Text,
  RequerimentoDetalheFetch: GetRequerimentoPesquisarDetalheResponseRec,
  DataRascunho: Text,
  ObservacaoGestor: Text,
})
export const DarCienciaRequerimento = action(
  'DarCienciaRequerimento',
  { TokenJWT: Text, Request: PostDarCienciaRequerimentoRequestRec },
  reply,
)

export const SolicitacaoHistorico = screen('Solicitacoes.SolicitacaoHistorico', {
  TipoDeSolicitacaoParam: Text,
  VinculoTerceiroParam: Text,
})
export const CarregarHistorico = SolicitacaoHistorico.dataAction(
  'Carregar',
  { ...reply, Historico: list(HistoricoItemRec) },
  { values: { TipoDeSolicitacao: Text, VinculoTerceiro: Text } },
)

export const TodasSolicitacoes = screen('Solicitacoes.TodasSolicitacoes', {})
export const GetSolicitacoes = TodasSolicitacoes.dataSet('GetSolicitacoes', SolicitacoesBadgeNovoRecord)
export const ContarNoCatalogo = TodasSolicitacoes.dataAction(
  'CarregarQuantidadePreparacaoCorrecao',
  quantidade,
)

export const MotivoExclusao = screen('CadastroDependente.MotivoExclusao', {})
/** Gives what is being typed the time to arrive. */
export const EsperarMotivo = MotivoExclusao.serverAction('Sleep', { SleepInMs: Integer }, {})

// Ratings.

export const PesquisaAvaliacaoFuncionalidade = screen('Pesquisa.PesquisaAvaliacaoFuncionalidade', {
  Mnemonico: Text,
  IsPopup: Bool,
  DataModificacaoReq: Text,
})
export const ConsultarAvaliacao = PesquisaAvaliacaoFuncionalidade.dataAction('ConsultarAvaliacao', {
  ...reply,
  Response: GetAvaliacaoServicosConsultarResponseRec,
})
export const AvaliarServico = PesquisaAvaliacaoFuncionalidade.serverAction(
  'AvaliarServico',
  { TokenJWT: Text, Request: PostAvaliacaoServicosAvaliarRequestRec },
  reply,
)
