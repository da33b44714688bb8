import { exact, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'
import { BeneficioDependenteItemRec } from './dependants.ts'

/** A form field that the server refused, and why. */
export const ResponseError400ItemRec = record({ fieldName: Text, message: Text })
export type ResponseError400ItemRec = Value<typeof ResponseError400ItemRec>
export { ResponseError400ItemRec as jsonStructErrorMessageRec }

export const CodigoMensagemSimplesRec = record({ Codigo: Text, Mensagem: Text })
export type CodigoMensagemSimplesRec = Value<typeof CodigoMensagemSimplesRec>
export { CodigoMensagemSimplesRec as ResponseCodigoMensagemRec }

export const ResponseCodigoMensagemTimestampRec = record({
  ...CodigoMensagemSimplesRec.fields,
  /** As the server wrote it. */
  Timestamp: Text,
})
export type ResponseCodigoMensagemTimestampRec = Value<typeof ResponseCodigoMensagemTimestampRec>

export const CodigoMensagemRec = record({
  ...CodigoMensagemSimplesRec.fields,
  QtdeFilhos: LongInteger,
  Beneficio: list(BeneficioDependenteItemRec),
})
export type CodigoMensagemRec = Value<typeof CodigoMensagemRec>

export const MensagemResponseRec = record({ Mensagem: Text })
export type MensagemResponseRec = Value<typeof MensagemResponseRec>

export const MensagemErroLoginRec = exact({ Id: LongInteger, Mensagem: Text })
export type MensagemErroLoginRec = Value<typeof MensagemErroLoginRec>

// Bodies of refused calls, which the app only passes on.
export { Passed as jsonErroStructCommonRec, Passed as ResponseError400Rec } from '../../runtime/record.ts'
