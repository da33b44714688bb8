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

export const FOLHA_MENSAL = 1
export const FOLHA_13 = 2

export const inCents = (lines: RubricasRendimentoItemRec[]) =>
  lines.reduce((sum, { Valor }) => sum + Math.round(Valor * 100), 0)

/** Every sum that is shown or printed comes from the lines. */
export function totals({
  Rendimentos,
  Descontos,
}: Pick<ContrachequeResponseRec, 'Rendimentos' | 'Descontos'>) {
  const [earned, deducted] = [inCents(Rendimentos), inCents(Descontos)]
  return { rendimentos: earned / 100, descontos: deducted / 100, liquido: (earned - deducted) / 100 }
}
