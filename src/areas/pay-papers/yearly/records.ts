import { Binary, Decimal, exact, list, record, Text, type Value } from '../../../runtime/record.ts'

/** The annual record of one year as a document. */
export const strFichaFinanceiraAnualRec = exact({ Ano: Text, PDF: Binary })

/** A year for which there are income statements; it travels as the bare number. */
export { LongInteger as GetRendimentoAnoResponseRec } from '../../../runtime/record.ts'

export const ValorComprovanteRec = record({ Nome: Text, Valor: Decimal })
/** What one agency paid in a year, as the tax office asks for it. */
export const ComprovanteRendimentoRec = record({
  Orgao: Text,
  Valores: list(ValorComprovanteRec),
  PDF: Binary,
})
export type ComprovanteRendimentoRec = Value<typeof ComprovanteRendimentoRec>
