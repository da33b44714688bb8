import { Bool, DateTime, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** A message as the inbox lists it. */
export const ItensMensagemRec = record({
  Id: LongInteger,
  Remetente: Text,
  Assunto: Text,
  /** How the text begins. */
  Inicio: Text,
  DataEnvio: DateTime,
  Lida: Bool,
  TemAnexo: Bool,
  /** Ticked by the person, to be deleted. */
  Selecionado: Bool,
})
export type ItensMensagemRec = Value<typeof ItensMensagemRec>

/** A page of the inbox, the newest message first. */
export const GetListaMensagensRestResponseRec = record({ Itens: list(ItensMensagemRec) })
export type GetListaMensagensRestResponseRec = Value<typeof GetListaMensagensRestResponseRec>

/** The messages that an operation is meant for. */
export const strIdsMensagensRec = record({ ListaIds: list(Text) }, { ListaIds: 'ListaIds' })

export const DestinatarioItemRec = record({ Nome: Text })
export const AnexoMensagemRec = record({ Id: LongInteger, Nome: Text })
export type AnexoMensagemRec = Value<typeof AnexoMensagemRec>

export const GetMensagemRestResponseRec = record({
  Id: LongInteger,
  Remetente: Text,
  Destinatarios: list(DestinatarioItemRec),
  Assunto: Text,
  DataEnvio: DateTime,
  /** HTML. */
  Corpo: Text,
  Anexos: list(AnexoMensagemRec),
})
export type GetMensagemRestResponseRec = Value<typeof GetMensagemRestResponseRec>
