import { ReferenciaResponseRec } from '../../records/people/payslip.ts'
import { Bool, Decimal, exact, Integer, LongInteger, record, Text, type Value } from '../../runtime/record.ts'

/** Names one payslip; without a month, the latest of the registration. */
export const ContrachequeParametersRec = record({
  cpf: Text,
  grMatricula: Text,
  ano: LongInteger,
  mes: LongInteger,
  idTipoFolha: Integer,
  previa: Bool,
})
export type ContrachequeParametersRec = Value<typeof ContrachequeParametersRec>

/** A payslip in a list, with what it pays out. */
export const ContrachequeItemRec = record({ ...ReferenciaResponseRec.fields, Liquido: Decimal })
export type ContrachequeItemRec = Value<typeof ContrachequeItemRec>

/** One entry of a month bar: its value is month and year ("12/2026"), its text what people read. */
export const AnoStrRec = exact({ Value: Text, Text, idTipoFolha: LongInteger, Previa: Bool })
export type AnoStrRec = Value<typeof AnoStrRec>

/** Where a servant stands in the pay scale. */
export const PosicionamentoRemuneratorioRec = record({ Nivel: Text, Classe: Text, Padrao: Text })
export type PosicionamentoRemuneratorioRec = Value<typeof PosicionamentoRemuneratorioRec>
