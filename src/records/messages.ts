import { list, record, Text, type Value } from '../runtime/record.ts'

/** One message of a thread; its date is the text that the server sends. */
export const MensagenItemRec = record({ Remetente: Text, Mensagem: Text, DataMensagem: Text })
export type MensagenItemRec = Value<typeof MensagenItemRec>

/** One message of a chat, and who speaks. */
export const MessageItemRec = record({ Role: Text, Content: Text })
export type MessageItemRec = Value<typeof MessageItemRec>

export const MensagemResponseRec = record({ Mensagem: Text })
/** A message with its details, line by line. */
export const MensagemEDetalheRec = record({ mensagem: Text, mensagemDetalhe: list(Text) })
