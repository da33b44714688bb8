import { FrequenciaContaDataRec } from '../../../records/people/attendance.ts'
import { DateOnly, exact, Integer, list, record, Text, type Value } from '../../../runtime/record.ts'

/** The account whose statement shows, as it waits in `JsonContaServidor`. */
export const FrequenciaListaContasServidorRec = record({ NomeConta: Text, Matricula: Text })
export type FrequenciaListaContasServidorRec = Value<typeof FrequenciaListaContasServidorRec>

export const SaldoHoraRec = record({
  NomeConta: Text,
  SaldoAnterior: Text,
  SaldoCredito: Text,
  SaldoDebito: Text,
  SaldoAtual: Text,
})
/** A statement's period, and the tab on which it shows. */
export const PeriodoContaRec = exact({ indexTab: Integer, contaDados: FrequenciaContaDataRec })
/** What moved an account on a day. */
export const OperacaoItemRec = record({ Data: DateOnly, Descricao: Text, Valor: Text })
export const OperacaoItemTextRecord = exact({ OperacaoItem: OperacaoItemRec, SaldoAnterior: Text })
export type OperacaoItemTextRecord = Value<typeof OperacaoItemTextRecord>

/** What a month's sheet came to, and what of it is still to be made up for. */
export const ItensNotaConversaoItemRec = record({
  DataFichaFrequencia: Text,
  SaldoApurado: Text,
  SaldoATratar: Text,
})
export type ItensNotaConversaoItemRec = Value<typeof ItensNotaConversaoItemRec>

export const GetFrequenciaContaResponseRec = record({
  SaldoHora: SaldoHoraRec,
  /** The newest first. */
  Operacoes: list(OperacaoItemTextRecord),
  CreditosConsumir: list(OperacaoItemTextRecord),
  ItensNotaConversao: list(ItensNotaConversaoItemRec),
})
export type GetFrequenciaContaResponseRec = Value<typeof GetFrequenciaContaResponseRec>
