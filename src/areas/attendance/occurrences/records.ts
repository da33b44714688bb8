import {
  Bool,
  DateOnly,
  Integer,
  LongInteger,
  list,
  record,
  Text,
  type Value,
} from '../../../runtime/record.ts'

/** One day of an occurrence that was informed for a period. */
export const FrequenciaDiaOcorrenciaPorPeriodoRec = record({ Id: LongInteger, Dia: Integer, Data: Text })

/** An occurrence with all days of its period. */
export const FrequenciaOcorrenciaPorPeriodoAgrupadaRec = record({
  Id: LongInteger,
  Codigo: LongInteger,
  Nome: Text,
  DataInicio: DateOnly,
  DataFim: DateOnly,
  Justificativa: Text,
  /** "NHM", "PHM" or "HOM": the situation of the last sheet that holds one of its days. */
  Situacao: Text,
  /** Those stay, whatever becomes of the others. */
  TemDiasHomologados: Bool,
  Dias: list(FrequenciaDiaOcorrenciaPorPeriodoRec),
})
export type FrequenciaOcorrenciaPorPeriodoAgrupadaRec = Value<
  typeof FrequenciaOcorrenciaPorPeriodoAgrupadaRec
>

/** An occurrence of the management programme, and the one that it belongs to. */
export const ocorrenciasPgdItemRec = record({ id: LongInteger, codigo: LongInteger, nome: Text })
export const ocorrenciasPgdRec = record({
  id: LongInteger,
  codigo: LongInteger,
  nome: Text,
  ocorrencia: ocorrenciasPgdItemRec,
})
