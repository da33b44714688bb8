import { MessageItemRec } from '../../../records/messages.ts'
import { Bool, exact, LongInteger, list, record, Text, type Value } from '../../../runtime/record.ts'

/** One entry of the conversation; only answers have references. */
export const MensagensIARec = exact({ Message: MessageItemRec, Referencias: Text })
export type MensagensIARec = Value<typeof MensagensIARec>

/** How long and how free an answer may be. */
export const ParameterRec = record({ Max_tokens: LongInteger, Temperature: LongInteger })
/** Whether what was said before counts for the answer. */
export const FilterRec = record({ Use_context: Bool })

/** The whole conversation, with the new question at its end. */
export const DravonLegisConversationsinternetRequestRec = record({
  Messages: list(MessageItemRec),
  Parameters: ParameterRec,
  Filter: FilterRec,
})
export const UsageRec = record({ Prompt_tokens: LongInteger, Completion_tokens: LongInteger })
export const DravonLegisConversationsinternetResponseRec = record({
  Message: MessageItemRec,
  /** One a line. */
  Referencias: Text,
  Usage: UsageRec,
})
