import { AnexoItemRec, TextBinaryData1Record } from '../../records/requests/files.ts'
import {
  Bool,
  DateOnly,
  exact,
  Integer,
  LongInteger,
  list,
  record,
  Text,
  Unsaid,
  type Value,
} from '../../runtime/record.ts'

export const GetEstagiarioResponseRec = record({
  Nome: Text,
  Matricula: Text,
  Orgao: Text,
  Unidade: Text,
  Supervisor: Text,
  InstituicaoEnsino: Text,
  Curso: Text,
  DataInicio: DateOnly,
  /** Once the end of the internship has been granted. */
  DataDesligamento: DateOnly,
})

export const RecessoRec = record({
  DataInicio: DateOnly,
  DataFim: DateOnly,
  NumeroDias: Integer,
  Situacao: Text,
  /** One that has begun stays as it is. */
  IsPodeAlterar: Unsaid,
})
export type RecessoRec = Value<typeof RecessoRec>

/** Twelve months of internship, which bring days of recess. */
export const GetRecessosPeriodosAquisitivosResponseRec = record({
  Id: LongInteger,
  DataInicio: DateOnly,
  DataFim: DateOnly,
  DiasDireito: Integer,
  DiasDisponiveis: Integer,
  /** The last day of a recess that this period brings. */
  DataLimite: DateOnly,
  /** A request names one by its place in this list, from 1. */
  Recessos: list(RecessoRec),
  IsExibirFormulario: Bool,
})
export type GetRecessosPeriodosAquisitivosResponseRec = Value<
  typeof GetRecessosPeriodosAquisitivosResponseRec
>

export const GetRecessosEstatisticasResponseRec = record({
  DiasDireito: Integer,
  DiasProgramados: Integer,
  DiasUsufruidos: Integer,
  DiasDisponiveis: Integer,
})

/** Schedules a recess, or changes or cancels the one with this number. */
export const PostEstagiarioSolicitacaoRecessoRestRequestRec = record({
  /** "PROGRAMAR", "ALTERAR" or "CANCELAR". */
  Tipo: Text,
  IdPeriodo: LongInteger,
  NumeroRecesso: Integer,
  /** What stands under this number on the screen: another one may by now. */
  DataInicioAtual: DateOnly,
  DataFimAtual: DateOnly,
  DataInicio: DateOnly,
  NumeroDias: Integer,
  DataFim: DateOnly,
})
export type PostEstagiarioSolicitacaoRecessoRestRequestRec = Value<
  typeof PostEstagiarioSolicitacaoRecessoRestRequestRec
>
export const PostEstagiarioSolicitacaoResponseRec = record({ Mensagem: Text })

export const GetDesligamentoMotivosResponseRec = exact({ id: LongInteger, descricao: Text })

/** The request to end an internship. */
export const PostEstagiarioSolicitacoesRec = record({
  /** One that came back goes on under its number. */
  CodigoRequerimento: LongInteger,
  IdMotivo: LongInteger,
  DataDesligamento: DateOnly,
  Justificativa: Text,
})
export const DesligamentoRec = exact({
  Solicitacao: PostEstagiarioSolicitacoesRec,
  Anexos: list(TextBinaryData1Record),
  /** What it had when it came back, and keeps. */
  AnexosMantidos: list(AnexoItemRec),
})
