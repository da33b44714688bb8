import { Bool, DateTime, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** A servant's answer to the terms of use. */
export const TermoDeUsoRec = record({
  Id: LongInteger,
  Versao: Text,
  DataHoraAceite: DateTime,
  IsAceitouAPP: Bool,
  IsAceitouChatbot: Bool,
  IsAceitouConsignacoes: Bool,
  Web: Bool,
})

/** An acceptance that is in force. */
export const TermoDeUsoExServidorItemRec = record({ Id: LongInteger, Versao: Text, DataHoraAceite: DateTime })
export const TermoDeUsoUsuarioExternoItemRec = TermoDeUsoExServidorItemRec
export type TermoDeUsoExServidorItemRec = Value<typeof TermoDeUsoExServidorItemRec>

export const TermoDeUsoHistoricoItemRec = record({ Versao: Text, Data: DateTime, IsAceitouTermo: Bool })
/** One version with the person's answers to it. */
export const TermoDeUsoHistoricoRec = record({ Versao: Text, TermoDeUso: list(TermoDeUsoHistoricoItemRec) })
export const TermoDeUsoHistoricoServidorRec = record({ Versao: Text, TermoDeUso: list(TermoDeUsoRec) })
