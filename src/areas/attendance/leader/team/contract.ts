import { DadosCabecalhoServidorRec } from '../../../../app/team/records.ts'
import { oneOf } from '../../../../records/words.ts'
import { hidden, reply, screen } from '../../../../runtime/contract.ts'
import { DateOnly, exact, list, record, Text, type Value } from '../../../../runtime/record.ts'

/** By whom a leader looks for servants; it is private, and stays out of the address. */
export const filtro = { Nome: hidden(Text), Cpf: hidden(Text), Matricula: hidden(Text) }
/** Each call names the servant whom its screen shows: another screen may have chosen somebody else since. */
export const doServidor = { Matricula: Text }

export const AreaServidor = screen('FrequenciaLider.AreaServidor', filtro)
export const CarregarEquipe = AreaServidor.dataAction('Carregar', {
  ...reply,
  Servidores: list(DadosCabecalhoServidorRec),
})

/** The times of a working day; the break begins at `saidaIntervalo`. */
export const FrequenciaHorarioSetorRec = exact({
  entrada: Text,
  saida: Text,
  saidaIntervalo: Text,
  entradaIntervalo: Text,
})
export type FrequenciaHorarioSetorRec = Value<typeof FrequenciaHorarioSetorRec>

/** A special schedule that somebody has or had. */
export const HorariosEspeciaiItemRec = record({
  DataEncerramento: Text,
  DataInicio: Text,
  Jornada: Text,
  Motivo: Text,
  Processo: Text,
})

/** What the attendance knows of a servant. */
export const FrequenciaDetalheServidorRec = record({
  Nome: Text,
  Cpf: Text,
  Matricula: Text,
  Orgao: Text,
  Uorg: Text,
  Cargo: Text,
  Funcao: Text,
  Situacao: Text,
  DataIngresso: DateOnly,
  Regime: oneOf('Jornada integral', 'Estágio', 'Jornada especial'),
  /** The hours of a week ("40:00"). */
  JornadaAtual: Text,
  Horario: FrequenciaHorarioSetorRec,
  HorariosEspeciais: list(HorariosEspeciaiItemRec),
})
export type FrequenciaDetalheServidorRec = Value<typeof FrequenciaDetalheServidorRec>

export const DetalheCadastroServidor = screen('FrequenciaLider.DetalheCadastroServidor', {})
export const CarregarDetalhe = DetalheCadastroServidor.dataAction(
  'Carregar',
  { ...reply, Response: FrequenciaDetalheServidorRec },
  { values: doServidor },
)

export const AlteracaoHorariosServidor = screen('FrequenciaLider.AlteracaoHorariosServidor', {
  JornadaAtual: Text,
})
/** Without a reason the journey is that of the post. */
const horarios = {
  Horario: FrequenciaHorarioSetorRec,
  JornadaEspecialCodigoMotivo: Text,
  JornadaEspecialQuantidadeHoras: Text,
}
/** The schedule as it holds, with what may be chosen for it. */
export const FrequenciaHorariosServidorRec = record({
  ...horarios,
  /** The hours of a week that the post has by itself. */
  JornadaDoCargo: Text,
  Motivos: list(record({ Codigo: Text, Descricao: Text })),
})
/** The schedule as it is to be. */
export const FrequenciaHorariosServidorPostRec = record(horarios)
export const CarregarHorarios = AlteracaoHorariosServidor.dataAction(
  'Carregar',
  { ...reply, Response: FrequenciaHorariosServidorRec },
  { values: doServidor },
)
export const PostFrequenciaHorariosServidor = AlteracaoHorariosServidor.serverAction(
  'PostFrequenciaHorariosServidor',
  { TokenJWT: Text, ...doServidor, Request: FrequenciaHorariosServidorPostRec },
  reply,
)
