import { Bool, Decimal, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** Names one payslip of a registration: its month, its kind of payroll and whether it is a preview. */
export const ReferenciaResponseRec = record({
  Ano: LongInteger,
  Mes: LongInteger,
  IdTipoFolha: LongInteger,
  TipoFolha: Text,
  Previa: Bool,
  Previa13: Bool,
})
export type ReferenciaResponseRec = Value<typeof ReferenciaResponseRec>

/** One line of a payslip. */
export const RubricasRendimentoItemRec = record({ Nome: Text, Valor: Decimal, Tipo: Text })
export type RubricasRendimentoItemRec = Value<typeof RubricasRendimentoItemRec>

export const ContrachequeResponseRec = record({
  ...ReferenciaResponseRec.fields,
  Rendimentos: list(RubricasRendimentoItemRec),
  Descontos: list(RubricasRendimentoItemRec),
})
export type ContrachequeResponseRec = Value<typeof ContrachequeResponseRec>
