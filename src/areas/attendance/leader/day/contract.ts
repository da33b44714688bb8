import { DadosCabecalhoServidorRec } from '../../../../app/team/records.ts'
import { hidden, own, reply, screen } from '../../../../runtime/contract.ts'
import { Bool, DateOnly, exact, Integer, list, record, Text, type Value } from '../../../../runtime/record.ts'
import { RegistroFrequenciaRec } from '../../records.ts'
import { doServidor } from '../team/contract.ts'

/** The times of a day's four events; empty where there is none. */
export const FrequenciaHorariosAcompanhamentoDiarioRec = exact({
  Hora_ENT: Text,
  Hora_EIN: Text,
  Hora_SAI: Text,
  Hora_SIN: Text,
})
export type FrequenciaHorariosAcompanhamentoDiarioRec = Value<
  typeof FrequenciaHorariosAcompanhamentoDiarioRec
>
/** How a servant stands on a day. */
export const ServidorNoDiaRec = record({
  Servidor: DadosCabecalhoServidorRec,
  Situacao: Text,
  /** Nobody knows why they are missing, or the day lacks an event. */
  Pendente: Bool,
  Horarios: FrequenciaHorariosAcompanhamentoDiarioRec,
})
export type ServidorNoDiaRec = Value<typeof ServidorNoDiaRec>
/** A day of the whole team; who needs the leader stands first. */
export const GetFrequenciaResumoDiaResponseRec = record({
  Data: DateOnly,
  /** Days to come say nothing. */
  UltimoDia: DateOnly,
  Pendentes: Integer,
  ComRegistro: Integer,
  Ausentes: Integer,
  Servidores: list(ServidorNoDiaRec),
})
export const AcompanhamentoDiario = screen('FrequenciaLider.AcompanhamentoDiario', { Data: DateOnly })
export const CarregarDia = AcompanhamentoDiario.dataAction('Carregar', {
  ...reply,
  Response: GetFrequenciaResumoDiaResponseRec,
})

export const ManutencaoFrequencia = screen('FrequenciaLider.ManutencaoFrequencia', {
  Data: DateOnly,
  Servidor: hidden(DadosCabecalhoServidorRec),
})
export const caregarDadosEventoDia = ManutencaoFrequencia.dataAction(
  'caregarDadosEventoDia',
  {
    sucesso: Bool,
    messageErro: Text,
    registroEventosDia: RegistroFrequenciaRec,
    /** "NHM", "PHM" or "HOM": the situation of the month's sheet. */
    SituacaoFicha: own(Text),
  },
  { values: doServidor },
)
export const TiposEventoRec = record({ Id: Text, Descricao: Text, Entrada: Bool, Intervalo: Bool })
export type TiposEventoRec = Value<typeof TiposEventoRec>
export const buscarTiposEventos = ManutencaoFrequencia.dataAction('buscarTiposEventos', {
  listaTiposEventos: list(TiposEventoRec),
  sucesso: Bool,
  messageErro: Text,
})
/** Registers an event of a servant's day, or sets the time of one that is there. */
export const RegistrarEventoDoDia = screen('FrequenciaLider.RegistrarEvento', {}).serverAction(
  'RegistrarEvento',
  { TokenJWT: Text, Matricula: Text, Data: DateOnly, TipoEvento: Text, Hora: Text },
  { ...reply, Registro: RegistroFrequenciaRec },
)
