import { Bool, DateOnly, LongInteger, list, record, Text, type Value } from '../../../runtime/record.ts'
import { SituacaoAvaliacaoDesempenhoRec } from './cycles.ts'

// Notes are texts that the server has formatted.

/** Who changed a note, and when. */
export const DetalhamentoAlteracaoNotaRec = record({ AlteradoPor: Text, DataAlteracao: Text })
export const HistoricosAlteracaoResultadoItemRec = record({
  Item: Text,
  NotaAnterior: Text,
  NotaNova: Text,
  ...DetalhamentoAlteracaoNotaRec.fields,
})
export type HistoricosAlteracaoResultadoItemRec = Value<typeof HistoricosAlteracaoResultadoItemRec>

/** That the servant knows a result. */
export const PutAvaliacaoDesempenhoCienciaresultadoResponseRec = record({
  DataCienciaResultado: Text,
  TextoCienciaResultado: Text,
})

/** A servant's result of one cycle. */
export const Resultadoavaliacao3Rec = record({
  IdCiclo: Text,
  NumeroCiclo: Text,
  DataInicioCiclo: DateOnly,
  DataFimCiclo: DateOnly,
  /** Empty where nobody has rated anything. */
  NotaFinal: Text,
  /** What the note means, as markup. */
  Descricao: Text,
  /** Empty until the servant acknowledges it. */
  Ciencia: PutAvaliacaoDesempenhoCienciaresultadoResponseRec,
  Alteracoes: list(HistoricosAlteracaoResultadoItemRec),
  /** Its code is empty where none was asked for. */
  SituacaoReconsideracao: SituacaoAvaliacaoDesempenhoRec,
  SituacaoRecurso: SituacaoAvaliacaoDesempenhoRec,
})
export type Resultadoavaliacao3Rec = Value<typeof Resultadoavaliacao3Rec>

/** What one kind of evaluation adds to the result. */
export const TotalNotaDtoItemRec = record({ TipoAvaliacao: Text, NotaAvaliacao: Text })
export type TotalNotaDtoItemRec = Value<typeof TotalNotaDtoItemRec>
/** What that is made of: how much was reached, and what it counts. */
export const TabelaResumoAvaliacaoFatoresCompetenciaRec = record(
  { Avaliacao: Text, Alcance: Text, Peso: Text },
  { Avaliacao: 'Avaliacao', Alcance: 'Alcance', Peso: 'Peso' },
)
/** How much was reached in one factor, and in whose eyes. */
export const ResultadoFatoreRec = record({
  Id: Text,
  Descricao: Text,
  Alcance: Text,
  Avaliacoes: list(TabelaResumoAvaliacaoFatoresCompetenciaRec),
})
export type ResultadoFatoreRec = Value<typeof ResultadoFatoreRec>

/** The totals of a result; each kind of evaluation stands at the same place in both lists. */
export const GetAvaliacaoDFatoresTotalizacaoRec = record({
  NotaFinal: Text,
  Resumo: list(TabelaResumoAvaliacaoFatoresCompetenciaRec),
  Totais: list(TotalNotaDtoItemRec),
})
export type GetAvaliacaoDFatoresTotalizacaoRec = Value<typeof GetAvaliacaoDFatoresTotalizacaoRec>

/** A peer who rated the servant. */
export const GetAvaliacaoResultDetalhadaAvaliadoresParesRec = record({ nome: Text, alcance: Text })

/** What was noted on the work within a cycle. */
export const GetAvaliacaoparcialResponseRec = record({
  Periodo: Text,
  Alcance: LongInteger,
  ConformeEsperado: Bool,
  Justificativa: Text,
})
export type GetAvaliacaoparcialResponseRec = Value<typeof GetAvaliacaoparcialResponseRec>
