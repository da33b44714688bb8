import {
  Bool,
  DateOnly,
  Decimal,
  Integer,
  LongInteger,
  list,
  record,
  Text,
  type Value,
  Yes,
} from '../../../runtime/record.ts'
import { AvaliacaoDesempenhoCicloReconsideracaoRec } from './contests.ts'
import {
  AvaliacaoDesempenhoCiclosRec,
  motivoHabilitacaoAvaliacaoRec,
  SituacaoAvaliacaoDesempenhoRec,
} from './cycles.ts'
import { AvaliacoesFatoresDtoItemRec, EscalaFatorNovoADItemRec } from './factors.ts'
import { GetAvaliacaoDesempenhoPlanoIndividualSemMetasRec } from './goals.ts'

/** How far a leader has come with a team in a cycle. */
export const AndamentoRec = record({ Total: Integer, ComMetas: Integer, Avaliados: Integer })
export type AndamentoRec = Value<typeof AndamentoRec>

/** A cycle as leaders choose it. Its `Id` is that of the evaluation process. */
export const AvaliacaoDesempenhoCiclosLiderRec = record({
  ...AvaliacaoDesempenhoCiclosRec.fields,
  IdCiclo: LongInteger,
  Andamento: AndamentoRec,
})
export type AvaliacaoDesempenhoCiclosLiderRec = Value<typeof AvaliacaoDesempenhoCiclosLiderRec>

/** Somebody's plan of work with the evaluation to which it belongs. */
export const MembrosEquipeADRec = record({
  ...GetAvaliacaoDesempenhoPlanoIndividualSemMetasRec.fields,
  IdAvaliacao: LongInteger,
  Avaliado: Bool,
})
export type MembrosEquipeADRec = Value<typeof MembrosEquipeADRec>

/** Somebody whom a leader rates, and how far that has come. */
const rated = {
  /** 0 where nobody can rate them, for the reason that stands beside. */
  IdAvaliacao: LongInteger,
  Nome: Text,
  Cpf: Text,
  Matricula: Text,
  SiglaUorg: Text,
  /** "NIN", "INI" or "NHA". */
  Situacao: Text,
  Motivo: motivoHabilitacaoAvaliacaoRec,
  volante: Bool,
  comMeta: Bool,
  /** Goals and factors that have a note, of how many. */
  Avaliados: Integer,
  Itens: Integer,
  NomeCiclo: Text,
  Prazo: DateOnly,
}
export const GetAvaliacaoDesempenhoCedidosRestRec = record(rated)
export type GetAvaliacaoDesempenhoCedidosRestRec = Value<typeof GetAvaliacaoDesempenhoCedidosRestRec>

/** A goal that the leader rates: -1 while nobody has entered how much of it was reached. */
export const AvaliacoesMetasDtoItemRec = record({
  IdAvaliacaoMeta: LongInteger,
  Descricao: Text,
  Observacao: Text,
  Peso: LongInteger,
  alcanceMeta: Decimal,
})
export type AvaliacoesMetasDtoItemRec = Value<typeof AvaliacoesMetasDtoItemRec>

/** All that a leader says of one servant in a cycle. */
export const AvaliacaoChefeSubordinadoRestRec = record({
  ...rated,
  Metas: list(AvaliacoesMetasDtoItemRec),
  Fatores: list(AvaliacoesFatoresDtoItemRec),
  Escala: list(EscalaFatorNovoADItemRec),
  /** Only while the cycle is being rated. */
  PodeAvaliar: Yes,
})
export type AvaliacaoChefeSubordinadoRestRec = Value<typeof AvaliacaoChefeSubordinadoRestRec>

/** A colleague who rates somebody as a peer, or could. */
export const AvaliadorLotacaoRec = record({ Matricula: Text, Nome: Text, SiglaUorg: Text, Cargo: Text })
export type AvaliadorLotacaoRec = Value<typeof AvaliadorLotacaoRec>
export const AvaliadorRec = record({ Cpf: Text, Nome: Text, lotacao: AvaliadorLotacaoRec })
/** Somebody whom a leader can take into a cycle from another unit. */
export const VolantesComPaginacao = record({
  content: list(AvaliadorLotacaoRec),
  numberOfElements: LongInteger,
  totalElements: LongInteger,
  totalPages: Integer,
})

/** The result of one servant, in the leader's list. */
export const GetAvaliacaoResultDetalharResultadoRec = record({
  IdAvaliacao: LongInteger,
  Nome: Text,
  SiglaUorg: Text,
  /** Empty where nobody has rated anything. */
  NotaFinal: Text,
  Ciencia: Bool,
})
export type GetAvaliacaoResultDetalharResultadoRec = Value<typeof GetAvaliacaoResultDetalharResultadoRec>

/** Somebody's request that the leader think notes over. */
export const AvaliacaoDesempenhoReconsideracoesRec = record({
  ...AvaliacaoDesempenhoCicloReconsideracaoRec.fields,
  IdAvaliacao: LongInteger,
  Nome: Text,
  Matricula: Text,
  SiglaUorg: Text,
  /** How many notes it is about. A list of requests leaves the notes themselves out. */
  Notas: Integer,
})
export type AvaliacaoDesempenhoReconsideracoesRec = Value<typeof AvaliacaoDesempenhoReconsideracoesRec>
/** The cycles in which there are any. */
export const GetAvaliacaoDesempenhoReconsideracoesEquipeRec = record({
  Ciclos: list(SituacaoAvaliacaoDesempenhoRec),
  Reconsideracoes: list(AvaliacaoDesempenhoReconsideracoesRec),
})
