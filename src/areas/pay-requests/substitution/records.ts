import { AnexoItemRec } from '../../../records/requests/files.ts'
import { PostGravaRequerimentoRequestRec } from '../../../records/requests/request.ts'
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

/** Days on which somebody stood in, and why. */
export const PeriodoSubstituicaoRec = exact({
  DataInicio: DateOnly,
  DataFim: DateOnly,
  Motivo: Text,
  OutroMotivo: Text,
})
export type PeriodoSubstituicaoRec = Value<typeof PeriodoSubstituicaoRec>

/** Days that another request has. */
export const PeriodoPedidoRec = exact({
  CodigoRequerimento: LongInteger,
  DataInicio: DateOnly,
  DataFim: DateOnly,
})
export type PeriodoPedidoRec = Value<typeof PeriodoPedidoRec>

/** A request with its documents. */
export const RequerimentoPagamentoSubstituicaoRec = exact({
  CodigoRequerimento: LongInteger,
  Requerimento: PostGravaRequerimentoRequestRec,
  Anexos: list(AnexoItemRec),
})
