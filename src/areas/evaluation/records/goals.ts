import {
  Bool,
  DateTime,
  Decimal,
  exact,
  LongInteger,
  list,
  record,
  Text,
  type Value,
} from '../../../runtime/record.ts'

/** A goal of a result, as the server formats it. */
export const ListaMetasIndividuaiItemRec = record({
  Id: Text,
  Descricao: Text,
  AlcanceApurado: Text,
  Peso: Text,
  PesoAlcance: Text,
})
export type ListaMetasIndividuaiItemRec = Value<typeof ListaMetasIndividuaiItemRec>

/** What a goal says when it is written. */
export const PutMetaIndividualServidorRec = record({ descricao: Text, peso: LongInteger, observacao: Text })
export type PutMetaIndividualServidorRec = Value<typeof PutMetaIndividualServidorRec>
export { PutMetaIndividualServidorRec as IncluirMetaIndividualRec }

const goal = {
  Id: LongInteger,
  Descricao: Text,
  Peso: LongInteger,
  Observacao: Text,
  IncluidaPor: Text,
  DataInclusao: DateTime,
}
/** A goal of a plan of work. */
export const MetasIndividuailItemRec = record({
  ...goal,
  /** The servant has still to acknowledge it. */
  ExibeCiencia: Bool,
})
export type MetasIndividuailItemRec = Value<typeof MetasIndividuailItemRec>
export const MetasIndividuailItemBooleanRecord = exact({
  MetasIndividuailItem: MetasIndividuailItemRec,
  IsSelected: Bool,
})
/** A goal that was deleted. */
export const AvaliacaoDesempenhoMetaExcluidaItemRec = record({
  ...goal,
  ExcluidaPor: Text,
  DataExclusao: DateTime,
  Justificativa: Text,
})
export type AvaliacaoDesempenhoMetaExcluidaItemRec = Value<typeof AvaliacaoDesempenhoMetaExcluidaItemRec>
/** What was done to a goal, by whom and when. */
export const HistoricoMetaIndividualRec = record({ Data: DateTime, Autor: Text, Descricao: Text })
export type HistoricoMetaIndividualRec = Value<typeof HistoricoMetaIndividualRec>
const plan = {
  cpf: Text,
  matricula: Text,
  nomeServidor: Text,
  dataCadastro: DateTime,
  id: LongInteger,
  codigoUorg: Text,
  siglaUorg: Text,
  codigoUORGPai: Text,
  volante: Bool,
  chefe: Bool,
}
const rest = {
  codigoSituacaoFuncional: Text,
  nomeSituacaoFuncional: Text,
  codigoCarreira: Text,
  metasIndividuais: list(MetasIndividuailItemRec),
}
/** A servant's plan of work in a cycle; some have several. */
export const GetAvaliacaoDesempenhoPlanoIndividualRec = record({ ...plan, ...rest })
export type GetAvaliacaoDesempenhoPlanoIndividualRec = Value<typeof GetAvaliacaoDesempenhoPlanoIndividualRec>
/** A plan of work as the leader's cards take it. */
export const GetAvaliacaoDesempenhoPlanoIndividualSemMetasRec = record({
  ...plan,
  situacao: Text,
  ...rest,
  comMeta: Bool,
})

export const GetAvaliacaoDesempenhoVerificaCienciaMetaResResponRec = record({ ExibeCiencia: Bool })

/** How far a goal was reached, as the leader sends it. */
export const PutAvaliacoesMetasDtoItemRec = record({
  IdAvaliacaoMeta: LongInteger,
  alcanceMeta: Decimal,
  justificativaAvaliacaoMeta: Text,
})

/** A goal that is about to be deleted, and why. */
export const TextLongIntegerBooleanRecord = exact({
  Justificativa: Text,
  IdMetaIndividual: LongInteger,
  ExibePopup: Bool,
})
