import { DadosCabecalhoServidorRec } from '../../../app/team/records.ts'
import { action, hidden, reply, screen } from '../../../runtime/contract.ts'
import { DateOnly, LongInteger, list, Text } from '../../../runtime/record.ts'
import { FrequenciaOcorrenciaInsertRec, GetFrequenciaOcorrenciasCompativeisResponseRec } from '../records.ts'
import { FrequenciaOcorrenciaPorPeriodoAgrupadaRec } from './records.ts'

/** Whose day, or days; without a registration, of the link in use. With `modoUso` "CHEFIA" a leader asks. */
const who = { TokenJWT: Text, Matricula: Text, modoUso: Text }

export const OcorrenciaFrequencia = screen('Frequencia.OcorrenciaFrequencia', {
  modoUso: Text,
  Matricula: hidden(Text),
  Data: DateOnly,
  /** The hours that the day lacks. */
  Horas: Text,
})
export const GetOcorrenciasCompativeis = OcorrenciaFrequencia.dataAction('GetDados', {
  ...reply,
  OcorrenciasCompativeis: list(GetFrequenciaOcorrenciasCompativeisResponseRec),
})

/** Informs one occurrence of a day. */
export const PostFrequenciaOcorrencia = screen('FrequenciaLider.InformarOcorrencia', {}).serverAction(
  'PostFrequenciaOcorrencia',
  { ...who, Data: DateOnly, Request: FrequenciaOcorrenciaInsertRec },
  reply,
)
export const DeleteFrequenciaOcorrencia = screen('Frequencia.ListarOcorrencias', {}).serverAction(
  'DeleteFrequenciaOcorrencia',
  { ...who, Data: DateOnly, idOcorrencia: LongInteger },
  reply,
)

/** What the servant and the leader see alike. */
export const ocorrenciasPorPeriodo = {
  ...reply,
  Servidor: DadosCabecalhoServidorRec,
  OcorrenciasAgrupadas: list(FrequenciaOcorrenciaPorPeriodoAgrupadaRec),
  /** What may be informed for whole days. */
  Ocorrencias: list(GetFrequenciaOcorrenciasCompativeisResponseRec),
  /** The days of sheets that are still open. */
  PrimeiroDia: DateOnly,
  UltimoDia: DateOnly,
}
export const OcorrenciasPeriodoServidor = screen('Frequencia.OcorrenciasPeriodoServidor', {})
export const GetOcorrenciasPeriodo = OcorrenciasPeriodoServidor.dataAction('GetDados', ocorrenciasPorPeriodo)

export const PostFrequenciaOcorrenciaPorPeriodo = action(
  'PostFrequenciaOcorrenciaPorPeriodo',
  { ...who, idOcorrencia: LongInteger, DataInicio: DateOnly, DataFim: DateOnly, Justificativa: Text },
  reply,
)
export const InformarPeriodoServidor = OcorrenciasPeriodoServidor.uses(PostFrequenciaOcorrenciaPorPeriodo)

const CalendarioOcorrenciasAgrupadas = screen('FrequenciaLider.CalendarioOcorrenciasAgrupadas', {})
export const DeleteFrequenciaOcorrenciaPorPeriodo = CalendarioOcorrenciasAgrupadas.serverAction(
  'DeleteFrequenciaOcorrenciaPorPeriodo',
  { ...who, Id: LongInteger, Motivo: Text },
  reply,
)
/** The device joins texts by itself; other clients may ask. */
export const String_Join = CalendarioOcorrenciasAgrupadas.serverAction(
  'String_Join',
  { List: list(Text), Separator: Text },
  { Text },
)
