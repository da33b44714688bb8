import { DadosCabecalhoServidorRec } from '../../app/team/records.ts'
import { Bool, DateOnly, Integer, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** What an approver or the calendar says of a day. */
export const SinalizacoItemRec = record({ Hint: Text, Tipo: Text })
export type SinalizacoItemRec = Value<typeof SinalizacoItemRec>

/** One event of a day: when, of what type, and who registered it. */
export const FrequenciaEventoItemRec = record({ Hora: Text, Tipo: Text, TipoResponsavel: Text, Ip: Text })
export type FrequenciaEventoItemRec = Value<typeof FrequenciaEventoItemRec>

/** One occurrence of a day. */
export const FrequenciaOcorrenciaItemRec = record({
  Id: LongInteger,
  Codigo: LongInteger,
  Nome: Text,
  Horas: Text,
  Justificativa: Text,
  Motivo: Text,
  /** It belongs to a period of days, and goes with that alone. */
  PorPeriodo: Bool,
})
export type FrequenciaOcorrenciaItemRec = Value<typeof FrequenciaOcorrenciaItemRec>

/** The attendance of one day. */
export const RegistroFrequenciaRec = record({
  /** The day as its message is known by; 0 while nothing was changed. */
  Id: LongInteger,
  Data: DateOnly,
  Eventos: list(FrequenciaEventoItemRec),
  Ocorrencias: list(FrequenciaOcorrenciaItemRec),
  sinalizacoes: list(SinalizacoItemRec),
  /** An event on this day needs an authorisation. */
  confirmarDiaNaoUtil: Bool,
  HorasPrevistas: Text,
  HorasTrabalhadas: Text,
  Saldo: Text,
  /** What the day still needs, in words; empty when nothing. */
  Pendencia: Text,
  /** What the servant tells the leader about the day. */
  Mensagem: Text,
})
export type RegistroFrequenciaRec = Value<typeof RegistroFrequenciaRec>

/** Today as the clock needs it. */
export const RegistroPontoRec = record({
  Eventos: list(FrequenciaEventoItemRec),
  Sinalizacoes: list(SinalizacoItemRec),
  Ocorrencias: list(FrequenciaOcorrenciaItemRec),
})

/** An account in a month: what came in from before, what moved it, and what is left. */
export const ContasItemRec = record({
  nomeConta: Text,
  saldoAnterior: Text,
  creditos: Text,
  debitos: Text,
  saldoFinalCompetencia: Text,
})
export type ContasItemRec = Value<typeof ContasItemRec>

/** The sheet of a month ("2027-03"). */
export const GetFrequenciaFichaRec = record({
  Matricula: Text,
  Servidor: DadosCabecalhoServidorRec,
  Competencia: Text,
  /** The first and the last month that have a sheet. */
  PrimeiraCompetencia: Text,
  UltimaCompetencia: Text,
  /** The last day that has begun: those after it can't be corrected yet. */
  UltimoDia: DateOnly,
  /** "NHM", "PHM" or "HOM". */
  Situacao: Text,
  Saldo: Text,
  /** The last earlier month that still needs something, and on how many days. */
  CompetenciaPendente: Text,
  PendentesAntes: Integer,
  Registros: list(RegistroFrequenciaRec),
  Contas: list(ContasItemRec),
})
export type GetFrequenciaFichaRec = Value<typeof GetFrequenciaFichaRec>

/** An occurrence as it is informed. */
export const FrequenciaOcorrenciaInsertRec = record(
  { Horas: Text, IdOcorrenciaCompativel: LongInteger, Justificativa: Text, Motivo: Text },
  { IdOcorrenciaCompativel: 'idOcorrencia' },
)
export type FrequenciaOcorrenciaInsertRec = Value<typeof FrequenciaOcorrenciaInsertRec>

/** An occurrence that may be informed in the case at hand. */
export const GetFrequenciaOcorrenciasCompativeisResponseRec = record({
  Id: LongInteger,
  Codigo: LongInteger,
  Nome: Text,
})
export type GetFrequenciaOcorrenciasCompativeisResponseRec = Value<
  typeof GetFrequenciaOcorrenciasCompativeisResponseRec
>
