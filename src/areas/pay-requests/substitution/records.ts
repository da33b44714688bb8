import { DateOnly, exact, LongInteger, list, Text, type Value } from '../../../runtime/record.ts'

export const CargoComissaoRec = exact({ Nome: Text, OpcoesRemuneracao: list(Text) })
export type CargoComissaoRec = Value<typeof CargoComissaoRec>

/** A reason as the request names it, as a list shows it, and what it means. */
export const MotivoSubstituicaoRec = exact({
  textoOriginal: Text,
  textoResumido: Text,
  textoExplicativo: Text,
})
export type MotivoSubstituicaoRec = Value<typeof MotivoSubstituicaoRec>

/** Days that another request has. */
export const PeriodoPedidoRec = exact({
  CodigoRequerimento: LongInteger,
  DataInicio: DateOnly,
  DataFim: DateOnly,
})
export type PeriodoPedidoRec = Value<typeof PeriodoPedidoRec>
