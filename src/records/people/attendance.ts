import { LongInteger, record, Text, type Value } from '../../runtime/record.ts'

/** A stretch of days: of an account's statement, or of an illness. All four are texts, the dates too. */
export const FrequenciaContaDataRec = record({
  DataFim: Text,
  DataInicio: Text,
  Titulo: Text,
  NumeroDias: Text,
})
export type FrequenciaContaDataRec = Value<typeof FrequenciaContaDataRec>

/** What happened to a servant on a date, by its group. */
export const OcorrenciaRec = record({ Data: Text, Grupo: Text })
export type OcorrenciaRec = Value<typeof OcorrenciaRec>

/** An occurrence that moves an hour-bank account. */
export const OcorrenciaFrequenciaContaRec = record({ Codigo: LongInteger, Nome: Text })
export type OcorrenciaFrequenciaContaRec = Value<typeof OcorrenciaFrequenciaContaRec>
