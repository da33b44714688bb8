import { DateOnly, exact, Text, type Value } from '../../../runtime/record.ts'

/** A medical report that the administration has; its number names it in the request. */
export const LaudoPrioridadePagamentoRec = exact({ Numero: Text, Ano: Text, Data: DateOnly, Emissor: Text })
export type LaudoPrioridadePagamentoRec = Value<typeof LaudoPrioridadePagamentoRec>
