import { GetCurriculoPDF } from '../../../app/onboarding/contract.ts'
import { TipoProgramaGestaoItemRec } from '../../../records/people/programme.ts'
import { hidden, reply, screen } from '../../../runtime/contract.ts'
import { DateOnly, list, Text } from '../../../runtime/record.ts'
import { GetServidoresGestorRestRec, PeriodoAfastamentoRec, ServidorValidacaoRec } from '../records.ts'

export const ConsultaServidores = screen('GerenciamentoEquipe.ConsultaServidores', {
  /** One total of a day or a month; without a day it is the month's. */
  Dia: Text,
  Mes: Text,
  Ano: Text,
  Codigo: Text,
})
export const GetServidores = ConsultaServidores.dataAction('GetDados', {
  Response: GetServidoresGestorRestRec,
  ...reply,
})

export const DetalheServidor = screen('GerenciamentoEquipe.DetalheServidor', { Matricula: hidden(Text) })
export const GetServidor = DetalheServidor.dataAction('GetDados', {
  Servidor: ServidorValidacaoRec,
  Email: Text,
  Telefone: Text,
  DataIngresso: DateOnly,
  TiposProgramaGestao: list(TipoProgramaGestaoItemRec),
  Periodos: list(PeriodoAfastamentoRec),
  ...reply,
})

export const BaixarCurriculo = screen('GerenciamentoEquipe.OpcoesServidor', {}).uses(GetCurriculoPDF)
