import { exact, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'
import { BeneficioDependenteItemRec } from './dependants.ts'

export const CodigoMensagemSimplesRec = record({ Codigo: Text, Mensagem: Text })
export type CodigoMensagemSimplesRec = Value<typeof CodigoMensagemSimplesRec>
export { CodigoMensagemSimplesRec as ResponseCodigoMensagemRec }
/** A code and its message with the time, as the server wrote it. */
export const ResponseCodigoMensagemTimestampRec = record({ Codigo: Text, Mensagem: Text, Timestamp: Text })
export const CodigoMensagemRec = record({
  ...CodigoMensagemSimplesRec.fields,
  QtdeFilhos: LongInteger,
  Beneficio: list(BeneficioDependenteItemRec),
})
export type CodigoMensagemRec = Value<typeof CodigoMensagemRec>

/** A field of a form that the server refused, and why. */
export const ResponseError400ItemRec = record({ fieldName: Text, message: Text })
export { ResponseError400ItemRec as jsonStructErrorMessageRec }

/** What went wrong at the sign-in. */
export const MensagemErroLoginRec = exact({ Id: LongInteger, Mensagem: Text })
