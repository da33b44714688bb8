import {
  Bool,
  DateOnly,
  Integer,
  LongInteger,
  list,
  record,
  Text,
  type Value,
} from '../../../runtime/record.ts'

/** A post in the public service, which the curriculum shows unless it is hidden. */
export const GetBancoTalentosCargoEfetivoRestResponseRec = record({
  IdVinculo: LongInteger,
  Matricula: Text,
  Cargo: Text,
  Orgao: Text,
  OcultaVinculo: Bool,
  ProgramaGestao: Text,
})
export const PutBancoTalentosCargosefetivosRec = record({
  IdVinculo: LongInteger,
  Matricula: Text,
  OcultaVinculo: Bool,
  ProgramaGestao: Text,
})

/** How far the curriculum is filled in (a `Preenchimento`), and what it lacks, each with its tab and section. */
export const PerfilProfissVerificaPreenchimentoCurriculoRespRec = record({
  Situacao: Text,
  Pendencias: list(record({ Aba: Integer, Secao: Text, Texto: Text })),
})

/** A post or function of the person's history; `Chave` names it. */
export const BancoTalentosHistoricoFuncionalRec = record({
  Chave: Text,
  Cargo: Text,
  Orgao: Text,
  DataInicio: DateOnly,
  DataFim: DateOnly,
})
export type BancoTalentosHistoricoFuncionalRec = Value<typeof BancoTalentosHistoricoFuncionalRec>
