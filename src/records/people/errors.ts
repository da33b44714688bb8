import { LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'
import { BeneficioDependenteItemRec } from './dependants.ts'

export const CodigoMensagemSimplesRec = record({ Codigo: Text, Mensagem: Text })
export type CodigoMensagemSimplesRec = Value<typeof CodigoMensagemSimplesRec>
export const CodigoMensagemRec = record({
  ...CodigoMensagemSimplesRec.fields,
  QtdeFilhos: LongInteger,
  Beneficio: list(BeneficioDependenteItemRec),
})
export type CodigoMensagemRec = Value<typeof CodigoMensagemRec>
