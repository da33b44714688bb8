import { DadosCabecalhoServidorRec } from '../../../../app/team/records.ts'
import { hidden, reply, screen } from '../../../../runtime/contract.ts'
import {
  Bool,
  DateOnly,
  DateTime,
  Integer,
  LongInteger,
  list,
  record,
  Text,
  type Value,
} from '../../../../runtime/record.ts'
import { ocorrenciasPorPeriodo } from '../../occurrences/contract.ts'
import { ficha, fichaPedida } from '../../sheet/contract.ts'
import { filtro } from '../team/contract.ts'

/** One servant's sheet of a month, as the leader's list shows it. */
export const FichasFrequenciaServidorRec = record({
  Servidor: DadosCabecalhoServidorRec,
  Competencia: Text,
  /** "NHM", "PHM" or "HOM". */
  Situacao: Text,
  Saldo: Text,
  /** The days that still lack something. */
  DiasPendentes: list(DateOnly),
})
export type FichasFrequenciaServidorRec = Value<typeof FichasFrequenciaServidorRec>

/** `Situacoes` are those that show, with commas between them; empty means all. */
export const FichaFrequenciaLider = screen('FrequenciaLider.FichaFrequenciaLider', {
  Competencia: Text,
  Situacoes: Text,
  ...filtro,
})
export const CarregarFichas = FichaFrequenciaLider.dataAction('CarregarFichas', {
  ...reply,
  /** The months that have sheets, the newest first. */
  Competencias: list(Text),
  /** The month of these sheets: unless another is asked for, the last one that is over. */
  CompetenciaAtual: Text,
  Response: list(FichasFrequenciaServidorRec),
  /** The months whose sheets still wait for the leader, and how many they are. */
  Aguardando: list(record({ Competencia: Text, Quantidade: Integer })),
  /** Until when the sheets of the last month that is over are to be approved. */
  Prazo: DateOnly,
  PrazoVencido: Bool,
})
export const CarregarFichasFiltroMes = FichaFrequenciaLider.dataAction('CarregarFichasFiltroMes', {
  Response: list(FichasFrequenciaServidorRec),
  mensagemErro: Text,
})

export const FrequenciaLider = screen('FrequenciaLider.FrequenciaLider', {
  IdOrgao: LongInteger,
  IndexTab: Integer,
  Competencia: Text,
  Matricula: hidden(Text),
})
export const GetDadosLider = FrequenciaLider.dataAction('GetDados', ficha, { values: fichaPedida })
export const HomologarFicha = FrequenciaLider.serverAction(
  'HomologarFicha',
  { TokenJWT: Text, ...fichaPedida },
  reply,
)

/** What became of a sheet, and by whom. */
export const ValidacaoFichaRec = record({ Situacao: Text, Responsavel: Text, Data: DateTime })
export const GetValidacoes = screen('FrequenciaLider.ListaValidacoesFicha', {}).dataAction(
  'GetDados',
  { ...reply, Response: list(ValidacaoFichaRec) },
  { values: fichaPedida },
)

export const OcorrenciasPeriodo = screen('FrequenciaLider.OcorrenciasPeriodo', {
  IdOrgao: LongInteger,
  modoUso: Text,
  Matricula: hidden(Text),
})
export const GetOcorrenciasPeriodoLider = OcorrenciasPeriodo.dataAction('GetDados', ocorrenciasPorPeriodo)
