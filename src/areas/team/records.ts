import { SituacaoValidacao } from '../../records/words.ts'
import { Bool, DateOnly, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** How many of a team are where, on a day or in a month, in which each counts once. */
export const TotalizadoresRestRec = record({
  /** The day of the month; empty for a month. */
  Dia: Text,
  /** The month, then the year: "032027". */
  MesAno: Text,
  QtdTotalServidores: LongInteger,
  QtdEmAtividade: LongInteger,
  QtdEmFerias: LongInteger,
  QtdAfastados: LongInteger,
  QtdComFeriasAHomologar: LongInteger,
})
export type TotalizadoresRestRec = Value<typeof TotalizadoresRestRec>

/** The totals day by day, and month by month, with the day on which they were counted. */
export const GetTotalizadoresPorDiaRestResponseRec = record({
  DataCarga: Text,
  TotaisDiarios: list(TotalizadoresRestRec),
})
export const GetTotalizadoresPorMesRestResponseRec = record({
  DataCarga: Text,
  TotaisMensais: list(TotalizadoresRestRec),
})
/** How many are away for one reason. */
export const TotaiItemTipoAfastamentoRec = record({
  CodigoTipoAfastamento: LongInteger,
  NomeTipoAfastamento: Text,
  QuantidadeOcorrencias: LongInteger,
})
export const GetTotalizadoresPorTipoAfastamentoRestResponseRec = record({
  DataCarga: Text,
  Totais: list(TotaiItemTipoAfastamentoRec),
})

/** A stretch of days on which somebody is away. */
export const PeriodoAfastamentoRec = record({ Inicio: DateOnly, Fim: DateOnly, Motivo: Text })
export type PeriodoAfastamentoRec = Value<typeof PeriodoAfastamentoRec>

/** Somebody of the team, as lists and headers show them. */
export const ListaItemServidoresGestorRec = record({
  Nome: Text,
  Cpf: Text,
  Matricula: Text,
  SiglaUorg: Text,
  Cargo: Text,
  Funcao: Text,
  /** "1" at work, "2" on vacation, "3" away for another reason. */
  CodigoPresenca: Text,
  /** Why they are away, and until when. */
  Afastamento: PeriodoAfastamentoRec,
  StatusValidacao: SituacaoValidacao,
  /** They were in the team on the day in question, and are somebody else's by now. */
  SaiuDaEquipe: Bool,
})
export type ListaItemServidoresGestorRec = Value<typeof ListaItemServidoresGestorRec>

export const GetServidoresGestorRestRec = record({
  DataCarga: Text,
  Lista: list(ListaItemServidoresGestorRec),
  TotalPaginas: LongInteger,
})

/** How the validation of a leader's team stands, unit by unit. */
export const ListaServidoreResponseItemRec = record({
  CodigoUorg: Text,
  SiglaUorg: Text,
  descricaoSituacao: SituacaoValidacao,
  /** When it was validated; empty before. */
  DataValidacao: DateOnly,
})
export type ListaServidoreResponseItemRec = Value<typeof ListaServidoreResponseItemRec>

/** Asks how somebody of the team stands. */
export const ListaServidoreSituacaoRequestItemRec = record({
  Cpf: LongInteger,
  Vinculo: Text,
  liderTitular: Text,
  vinculoLiderTitular: Text,
})

/** Somebody of the team, with how they take part in the management programme: "S" with a type's code, "N", or nothing yet. */
export const ServidorValidacaoRec = record({
  ...ListaItemServidoresGestorRec.fields,
  IndicadorProgramaGestao: Text,
  CodigoTipoProgramaGestao: LongInteger,
})
export type ServidorValidacaoRec = Value<typeof ServidorValidacaoRec>

/** A team as four screens list it: the heads, the servants, and those of informal units. */
export const grupos = {
  ResponseChefes: list(ServidorValidacaoRec),
  Servidores: list(ServidorValidacaoRec),
  ServidoresUorg_Informal: list(ServidorValidacaoRec),
}
export const GruposDaEquipe = record(grupos)
export type GruposDaEquipe = Value<typeof GruposDaEquipe>
