import { Bool, DateTime, record, Text, type Value } from '../../../runtime/record.ts'

/** An event to which people come. Without a name there is none under its code. */
export const GetEventoResponseRec = record({
  Codigo: Text,
  Nome: Text,
  Local: Text,
  DataInicio: DateTime,
  DataFim: DateTime,
  /** The person has checked in already. */
  PresencaConfirmada: Bool,
})

/** Somebody at an event; the last two are "true" or "false". */
export const ParticipanteRec = record({
  NomeParticipante: Text,
  Email: Text,
  EmpresaOrgao: Text,
  OcultarEmpresaOrgao: Text,
  OcultarEmail: Text,
})
export type ParticipanteRec = Value<typeof ParticipanteRec>

export const PostParticipanteRequestRec = record({ CodigoEvento: Text, Participante: ParticipanteRec })

/** As what somebody takes part. */
export const TipoParticipacaoRec = record({ Codigo: Text, Descricao: Text })
export { TipoParticipacaoRec as tipoParticipanteRec }
