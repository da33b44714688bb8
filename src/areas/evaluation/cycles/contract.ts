import { own, reply, screen } from '../../../runtime/contract.ts'
import { DateOnly, exact, Integer, LongInteger, list, Text, type Value } from '../../../runtime/record.ts'
import { AvaliacaoDesempenhoCiclosRec, AvaliacaoDesempenhoCiclosServidorRec } from '../records/cycles.ts'
import {
  AvaliacaoDesempenhoFatorItemRec,
  AvaliacoesParesComFatoresRec,
  EscalaFatorNovoADItemRec,
  PutAvaliacaoDesempenhoSalvaAutoAvaliacaoRestRequesRec,
} from '../records/factors.ts'
import {
  AvaliacaoDesempenhoMetaExcluidaItemRec,
  GetAvaliacaoDesempenhoPlanoIndividualRec,
  GetAvaliacaoDesempenhoVerificaCienciaMetaResResponRec,
  HistoricoMetaIndividualRec,
  IncluirMetaIndividualRec,
  ListaMetasIndividuaiItemRec,
} from '../records/goals.ts'
import {
  GetAvaliacaoDFatoresTotalizacaoRec,
  Resultadoavaliacao3Rec,
  ResultadoFatoreRec,
} from '../records/results.ts'

/** What the servant has still to do in a cycle, and until when. */
export const PendenciaRec = exact({
  /** "CIENCIA", "AUTOAVALIACAO", "PARES", "RESULTADO" or "RASCUNHO". */
  Tipo: Text,
  IdCiclo: LongInteger,
  Quantidade: Integer,
  Prazo: DateOnly,
})
export type PendenciaRec = Value<typeof PendenciaRec>

export const AvaliacaoDesempenhoInicio = screen('AvaliacaoDesempenhoNovo.AvaliacaoDesempenhoInicio', {
  IdCustomizacaoProcessoAvaliativoParam: LongInteger,
})
export const CarregarInicio = AvaliacaoDesempenhoInicio.dataAction('Carregar', {
  ...reply,
  Ciclo: list(AvaliacaoDesempenhoCiclosServidorRec),
  Pendencias: own(list(PendenciaRec)),
})

const cycle = { IdCiclo: LongInteger, IdCustomizacaoProcessoAvaliativo: LongInteger }
const headed = { ...reply, Ciclo: AvaliacaoDesempenhoCiclosRec }

// Plan of work and goals
export const AvaliacaoDesempenhoPlanoTrabalho = screen(
  'AvaliacaoDesempenhoNovo.AvaliacaoDesempenhoPlanoTrabalho',
  cycle,
)
export const CarregarPlano = AvaliacaoDesempenhoPlanoTrabalho.dataAction('Carregar', {
  ...headed,
  Planos: list(GetAvaliacaoDesempenhoPlanoIndividualRec),
})
const CardADMetas = screen('AvaliacaoDesempenhoNovo.CardADMetas', {})
export const VerificaCienciaDaMeta = CardADMetas.serverAction(
  'VerificaCienciaDaMeta',
  { IdPlanoTrabalho: LongInteger, TokenJWT: Text },
  { ...reply, Response: GetAvaliacaoDesempenhoVerificaCienciaMetaResResponRec },
)
/** The servant knows these goals; what has come since is none of them. */
export const CienciaDaMeta = CardADMetas.serverAction(
  'CienciaDaMeta',
  { IdPlanoTrabalho: LongInteger, Metas: list(LongInteger), TokenJWT: Text },
  reply,
)
export const ExcluirMeta = CardADMetas.serverAction(
  'ExcluirMeta',
  { IdMetaIndividual: LongInteger, Justificativa: Text, TokenJWT: Text },
  reply,
)

export const AvaliacaoDeDesempenhoIncluirMeta = screen(
  'AvaliacaoDesempenhoNovo.AvaliacaoDeDesempenhoIncluirMeta',
  {
    ...cycle,
    IdPlanoTrabalho: LongInteger,
  },
)
export const CarregarIncluirMeta = AvaliacaoDeDesempenhoIncluirMeta.dataAction('Carregar', {
  ...headed,
  Pesos: list(Integer),
})
export const IncluirMeta = AvaliacaoDeDesempenhoIncluirMeta.serverAction(
  'IncluirMeta',
  { IdPlanoTrabalho: LongInteger, Request: IncluirMetaIndividualRec, TokenJWT: Text },
  reply,
)

export const AvaliacaoDeDesempenhoMetasExcluidas = screen(
  'AvaliacaoDesempenhoNovo.AvaliacaoDeDesempenhoMetasExcluidas',
  cycle,
)
export const CarregarMetasExcluidas = AvaliacaoDeDesempenhoMetasExcluidas.dataAction('Carregar', {
  ...headed,
  Metas: list(AvaliacaoDesempenhoMetaExcluidaItemRec),
})

const goal = { ...cycle, IdMetaIndividual: LongInteger }
const history = { ...reply, Descricao: Text, Historico: list(HistoricoMetaIndividualRec) }
export const AvaliacaoDesempenhoHistMeta = screen('AvaliacaoDesempenhoNovo.AvaliacaoDesempenhoHistMeta', goal)
export const CarregarHistMeta = AvaliacaoDesempenhoHistMeta.dataAction('Carregar', history)
export const AvaliacaoDesempenhoHistMetaExcluida = screen(
  'AvaliacaoDesempenhoNovo.AvaliacaoDesempenhoHistMetaExcluida',
  goal,
)
export const CarregarHistMetaExcluida = AvaliacaoDesempenhoHistMetaExcluida.dataAction('Carregar', history)

// Factors and their rating
export const AvaliacaoDesempenhoFatores = screen('AvaliacaoDesempenhoNovo.AvaliacaoDesempenhoFatores', cycle)
export const CarregarFatores = AvaliacaoDesempenhoFatores.dataAction('Carregar', {
  ...headed,
  Fatores: list(AvaliacaoDesempenhoFatorItemRec),
  Escala: list(EscalaFatorNovoADItemRec),
})
export const AvaliacaoDeFatores = screen('AvaliacaoDesempenhoNovo.AvaliacaoDeFatores', {
  IdAvaliacao: Text,
  /** "autoavaliacao" or "pares". */
  qualExpandir: Text,
  ...cycle,
})
export const CarregarAvaliacoes = AvaliacaoDeFatores.dataAction('Carregar', {
  ...headed,
  Fatores: AvaliacoesParesComFatoresRec,
  AvaliacoesParesComFatores: list(AvaliacoesParesComFatoresRec),
  Escala: list(EscalaFatorNovoADItemRec),
})
export const SalvarAvaliacao = AvaliacaoDeFatores.serverAction(
  'SalvarAvaliacao',
  { Request: PutAvaliacaoDesempenhoSalvaAutoAvaliacaoRestRequesRec, TokenJWT: Text },
  reply,
)

export const AvaliacaoDeDesempenhoVisualizarResultados = screen(
  'AvaliacaoDesempenhoNovo.AvaliacaoDeDesempenhoVisualizarResultados',
  { idAvaliacaoResultado: LongInteger, ...cycle },
)
export const CarregarResultados = AvaliacaoDeDesempenhoVisualizarResultados.dataAction('Carregar', {
  ...headed,
  Resultado: Resultadoavaliacao3Rec,
  Totalizacao: GetAvaliacaoDFatoresTotalizacaoRec,
  Metas: list(ListaMetasIndividuaiItemRec),
  Fatores: list(ResultadoFatoreRec),
})
