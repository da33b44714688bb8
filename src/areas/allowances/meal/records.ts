import { MesAnoRec } from '../../../records/requests/lookups.ts'
import { DateOnly, Decimal, record, Text, type Value } from '../../../runtime/record.ts'

/** The option for the meal allowance; without a start there is none, and an end is set once it is given up. */
export const ConsultarAuxilioAlimentacaoResponseRec = record({
  InicioOpcao: DateOnly,
  FimOpcao: DateOnly,
  /** The request that isn't decided yet, and how it stands. */
  CodigoRequerimento: Text,
  SituacaoRequerimento: Text,
})
export type ConsultarAuxilioAlimentacaoResponseRec = Value<typeof ConsultarAuxilioAlimentacaoResponseRec>

export const SimularPagamentoAuxilioAlimentacaoRestRec = record(
  { Codigo: Text, Mensagem: Text, Valor: Decimal },
  { Valor: 'sValor' },
)
export type SimularPagamentoAuxilioAlimentacaoRestRec = Value<
  typeof SimularPagamentoAuxilioAlimentacaoRestRec
>

/** The month in which a change counts first. */
export const ResponseObterMesAnoPagamentoRec = record({ Codigo: Text, Mensagem: Text, MesAno: MesAnoRec })
