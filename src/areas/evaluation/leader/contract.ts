import { own, reply, screen } from '../../../runtime/contract.ts'
import { Integer, LongInteger, list, Text, Yes } from '../../../runtime/record.ts'
import { AvaliacaoDesempenhoCiclosRec } from '../records/cycles.ts'
import { PutAvaliacoesFatoresDtoRec } from '../records/factors.ts'
import {
  AvaliacaoDesempenhoMetaExcluidaItemRec,
  GetAvaliacaoDesempenhoPlanoIndividualRec,
  HistoricoMetaIndividualRec,
  IncluirMetaIndividualRec,
  ListaMetasIndividuaiItemRec,
  MetasIndividuailItemRec,
  PutAvaliacoesMetasDtoItemRec,
} from '../records/goals.ts'
import {
  AndamentoRec,
  AvaliacaoChefeSubordinadoRestRec,
  AvaliacaoDesempenhoCiclosLiderRec,
  AvaliadorLotacaoRec,
  GetAvaliacaoDesempenhoCedidosRestRec,
  GetAvaliacaoResultDetalharResultadoRec,
  MembrosEquipeADRec,
  VolantesComPaginacao,
} from '../records/leader.ts'
import {
  GetAvaliacaoDFatoresTotalizacaoRec,
  Resultadoavaliacao3Rec,
  ResultadoFatoreRec,
} from '../records/results.ts'

const flow = (unit: string) => `AvaliacaoDeDesempenhoLiderNovo.${unit}`

export const AvaliacaoDeDesempenhoLiderIndex = screen(flow('AvaliacaoDeDesempenhoLiderIndex'), {})
/** How much waits for the leader behind each of the ways on. */
export const CarregarIndex = AvaliacaoDeDesempenhoLiderIndex.dataAction('Carregar', {
  ...reply,
  Ciclos: Integer,
  Reconsideracoes: Integer,
  Cedidos: Integer,
  PossuiCedidos: Yes,
  /** The newest cycle with results; 0 where there is none. */
  IdProcessoComResultado: LongInteger,
  IdCicloComResultado: LongInteger,
})

export const AvaliacaoDeDesempenhoLiderNovoInicio = screen(flow('AvaliacaoDeDesempenhoLiderNovoInicio'), {
  IdCustomizacaoProcessoAvaliativo: LongInteger,
})
export const CarregarInicioLider = AvaliacaoDeDesempenhoLiderNovoInicio.dataAction('Carregar', {
  ...reply,
  Ciclo: list(AvaliacaoDesempenhoCiclosLiderRec),
})

const cycle = { IdCustomizacaoProcessoAvaliativo: LongInteger, IdCiclo: LongInteger }
const headed = { ...reply, Ciclo: AvaliacaoDesempenhoCiclosRec }
/** `Situacao` is "TODOS", "COM_META" or "SEM_META": by it the cycle's team is narrowed down. */
const filtered = { ...cycle, Situacao: Text }

export const AvaliacaoDeDesempenhoLiderGerenciarCiclo = screen(
  flow('AvaliacaoDeDesempenhoLiderGerenciarCiclo'),
  filtered,
)
export const CarregarGerenciarCiclo = AvaliacaoDeDesempenhoLiderGerenciarCiclo.dataAction('Carregar', {
  ...headed,
  Andamento: AndamentoRec,
  Subordinados: list(MembrosEquipeADRec),
})
export const RemoverVolante = AvaliacaoDeDesempenhoLiderGerenciarCiclo.serverAction(
  'RemoverVolante',
  { IdAvaliacao: LongInteger, TokenJWT: Text },
  reply,
)

// Plan of work and goals. A plan's number says whose it is.
const plan = { ...cycle, IdPlanoTrabalho: LongInteger }
const planned = { ...headed, Plano: GetAvaliacaoDesempenhoPlanoIndividualRec }
export const AvaliacaoDeDesempenhoLiderPlanoTrabalho = screen(
  flow('AvaliacaoDeDesempenhoLiderPlanoTrabalho'),
  { ...plan, Situacao: Text },
)
export const CarregarPlanoLider = AvaliacaoDeDesempenhoLiderPlanoTrabalho.dataAction('Carregar', {
  ...reply,
  Ciclo: own(AvaliacaoDesempenhoCiclosRec),
  AvaliacaoDesempenhoPlanoIndividual: GetAvaliacaoDesempenhoPlanoIndividualRec,
})
export const ExcluirMetaDoSubordinado = screen(flow('CardADMetaSubordinado'), {}).serverAction(
  'ExcluirMeta',
  { IdMetaIndividual: LongInteger, Justificativa: Text, TokenJWT: Text },
  reply,
)
export const AvaliacaoDeDesempenhoLiderIncluirMeta = screen(
  flow('AvaliacaoDeDesempenhoLiderIncluirMeta'),
  plan,
)
export const CarregarIncluirMetaLider = AvaliacaoDeDesempenhoLiderIncluirMeta.dataAction('Carregar', {
  ...planned,
  Pesos: list(Integer),
})
export const IncluirMetaDoSubordinado = AvaliacaoDeDesempenhoLiderIncluirMeta.serverAction(
  'IncluirMeta',
  { IdPlanoTrabalho: LongInteger, Request: IncluirMetaIndividualRec, TokenJWT: Text },
  reply,
)
export const AvaliacaoDeDesempenhoLiderCopiarMeta = screen(flow('AvaliacaoDeDesempenhoLiderCopiarMeta'), plan)
export const CarregarCopiarMeta = AvaliacaoDeDesempenhoLiderCopiarMeta.dataAction('Carregar', planned)
/** The goals of whoever is found, among those whom the leader rates in the same cycle. */
export const BuscarMetas = AvaliacaoDeDesempenhoLiderCopiarMeta.serverAction(
  'BuscarMetas',
  { IdPlanoTrabalho: LongInteger, CPF: Text, Matricula: Text, Nome: Text, TokenJWT: Text },
  { ...reply, NomeServidor: Text, MetasIndividuais: list(MetasIndividuailItemRec) },
)
export const CopiarMetas = AvaliacaoDeDesempenhoLiderCopiarMeta.serverAction(
  'CopiarMetas',
  { IdPlanoTrabalho: LongInteger, Metas: list(LongInteger), TokenJWT: Text },
  reply,
)
export const AvaliacaoDeDesempenhoLiderMetasExcluidas = screen(
  flow('AvaliacaoDeDesempenhoLiderMetasExcluidas'),
  { ...plan, Situacao: Text },
)
export const CarregarMetasExcluidasLider = AvaliacaoDeDesempenhoLiderMetasExcluidas.dataAction('Carregar', {
  ...planned,
  Metas: list(AvaliacaoDesempenhoMetaExcluidaItemRec),
})
const goal = { ...cycle, IdMetaIndividual: LongInteger }
const history = { ...reply, Descricao: Text, Historico: list(HistoricoMetaIndividualRec) }
export const AvaliacaoDeDesempenhoLiderHistMeta = screen(flow('AvaliacaoDeDesempenhoLiderHistMeta'), goal)
export const CarregarHistMetaLider = AvaliacaoDeDesempenhoLiderHistMeta.dataAction('Carregar', history)
export const AvaliacaoDeDesempenhoLiderHistMetaExcluidas = screen(
  flow('AvaliacaoDeDesempenhoLiderHistMetaExcluidas'),
  goal,
)
export const CarregarHistMetaExcluidaLider = AvaliacaoDeDesempenhoLiderHistMetaExcluidas.dataAction(
  'Carregar',
  history,
)

// Rating
export const AvaliacaoDeDesempenhoLiderAvaliacao = screen(flow('AvaliacaoDeDesempenhoLiderAvaliacao'), {
  IdCustomizacaoProcessoAvaliativo: LongInteger,
})
export const CarregarAvaliacaoLider = AvaliacaoDeDesempenhoLiderAvaliacao.dataAction('Carregar', {
  ...headed,
  Andamento: AndamentoRec,
  Servidores: list(GetAvaliacaoDesempenhoCedidosRestRec),
})
const rating = { ...reply, AvaliacaoChefe: AvaliacaoChefeSubordinadoRestRec }
export const ADLiderAvaliacaoDetalhe = screen(flow('ADLiderAvaliacaoDetalhe'), {
  IdAvaliacao: LongInteger,
  /** "TOD", "NIN", "INI" or "NHA". */
  Situacao: Text,
})
export const CarregarAvaliacaoDetalhe = ADLiderAvaliacaoDetalhe.dataAction('Carregar', rating)
export const SalvarAvaliacaoChefe = ADLiderAvaliacaoDetalhe.serverAction(
  'SalvarAvaliacao',
  {
    IdAvaliacao: LongInteger,
    Metas: list(PutAvaliacoesMetasDtoItemRec),
    Fatores: PutAvaliacoesFatoresDtoRec,
    TokenJWT: Text,
  },
  reply,
)
export const SalvarMeta = screen(flow('CardADMetaLider'), {}).serverAction(
  'SalvarMeta',
  { IdAvaliacao: LongInteger, Request: PutAvaliacoesMetasDtoItemRec, TokenJWT: Text },
  reply,
)
export const AvaliacaoDeDesempenhoLiderCedidos = screen(flow('AvaliacaoDeDesempenhoLiderCedidos'), {})
export const CarregarCedidos = AvaliacaoDeDesempenhoLiderCedidos.dataAction('Carregar', {
  ...reply,
  Cedidos: list(GetAvaliacaoDesempenhoCedidosRestRec),
})
export const ADLiderAvaliacaoDetalheCedido = screen(flow('ADLiderAvaliacaoDetalheCedido'), {
  IdAvaliacao: LongInteger,
})
export const CarregarAvaliacaoCedido = ADLiderAvaliacaoDetalheCedido.dataAction('Carregar', rating)
export const SalvarAvaliacaoCedido = ADLiderAvaliacaoDetalheCedido.serverAction(
  'SalvarAvaliacao',
  { IdAvaliacao: LongInteger, Fatores: PutAvaliacoesFatoresDtoRec, TokenJWT: Text },
  reply,
)

// Who takes part
export const AvaliacaoDeDesempenhoLiderPares = screen(flow('AvaliacaoDeDesempenhoLiderPares'), {
  ...filtered,
  IdPlanoTrabalho: LongInteger,
})
export const CarregarPares = AvaliacaoDeDesempenhoLiderPares.dataAction('Carregar', {
  ...headed,
  NomeServidor: Text,
  ParesIndicados: list(AvaliadorLotacaoRec),
  ParesNaoIndicados: list(AvaliadorLotacaoRec),
})
const peers = { IdPlanoTrabalho: LongInteger, Matriculas: list(Text), TokenJWT: Text }
export const IndicarPares = AvaliacaoDeDesempenhoLiderPares.serverAction('IndicarPares', peers, reply)
export const ExcluirPar = screen(flow('CardADNovoParesExcluir'), {}).serverAction('ExcluirPar', peers, reply)

export const AvaliacaoDeDesempenhoServidorVolante = screen(flow('AvaliacaoDeDesempenhoServidorVolante'), {
  IdCicloParam: LongInteger,
  uorgChefeParam: Text,
})
const floating = { IdCiclo: LongInteger, uorgChefe: LongInteger, TokenJWT: Text }
export const PesquisarVolantes = AvaliacaoDeDesempenhoServidorVolante.serverAction(
  'PesquisarVolantes',
  {
    ...floating,
    tamanho: Text,
    ordem: Text,
    pagina: Text,
    Nome: Text,
    Cpf: Text,
    Matricula: Text,
    SiglaUorg: Text,
  },
  { ...reply, VolantesComPaginacao },
)
export const IncluirVolantes = AvaliacaoDeDesempenhoServidorVolante.serverAction(
  'IncluirVolantes',
  { ...floating, Matriculas: list(Text) },
  reply,
)

// Results
export const AvaliacaoDeDesempenhoLiderVisualizarResultados = screen(
  flow('AvaliacaoDeDesempenhoLiderVisualizarResultados'),
  cycle,
)
export const CarregarResultadosLider = AvaliacaoDeDesempenhoLiderVisualizarResultados.dataAction('Carregar', {
  ...headed,
  Resultados: list(GetAvaliacaoResultDetalharResultadoRec),
})
export const AvaliacaoDeDesempenhoLiderResultadoIndividual = screen(
  flow('AvaliacaoDeDesempenhoLiderResultadoIndividual'),
  { IdAvaliacao: LongInteger },
)
export const CarregarResultadoIndividual = AvaliacaoDeDesempenhoLiderResultadoIndividual.dataAction(
  'Carregar',
  {
    ...headed,
    Nome: Text,
    SiglaUorg: Text,
    Resultado: Resultadoavaliacao3Rec,
    Totalizacao: GetAvaliacaoDFatoresTotalizacaoRec,
    Metas: list(ListaMetasIndividuaiItemRec),
    Fatores: list(ResultadoFatoreRec),
  },
)
