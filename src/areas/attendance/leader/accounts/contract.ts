import { DadosCabecalhoServidorRec } from '../../../../app/team/records.ts'
import { hidden, reply, screen } from '../../../../runtime/contract.ts'
import { DateOnly, LongInteger, list, record, Text, type Value, Yes } from '../../../../runtime/record.ts'
import { ContasItemRec } from '../../records.ts'
import { doServidor } from '../team/contract.ts'

export const ContasVisualizarLider = screen('FrequenciaLider.ContasVisualizarLider', {
  Matricula: hidden(Text),
  CodigoOrgao: Text,
})
export const CarregarContas = ContasVisualizarLider.dataAction('Carregar', {
  ...reply,
  Servidor: DadosCabecalhoServidorRec,
  Contas: list(ContasItemRec),
})

/** For whom a type of account is, and between which balances it moves. */
export const DisponivelParaItemRec = record({
  Regime: Text,
  Jornada: Text,
  SaldoMinimo: Text,
  SaldoMaximo: Text,
  SaldoInicial: Text,
})
export const OcorrenciaFrequenciaContaRec = record({ Codigo: LongInteger, Nome: Text })
export const OperacoesFrequenciaItemRec = record({ Codigo: Text, Descricao: Text })
/** A type of hour-bank account. */
export const TipoContaRec = record({
  Id: LongInteger,
  Nome: Text,
  Descricao: Text,
  DisponivelPara: list(DisponivelParaItemRec),
  Ocorrencias: list(OcorrenciaFrequenciaContaRec),
  Operacoes: list(OperacoesFrequenciaItemRec),
})
export type TipoContaRec = Value<typeof TipoContaRec>

/** Whether somebody has a type of account, and from when to when it takes credits and debits. */
export const HabilitacaoContaServidorPostRec = record({
  IdTipoConta: LongInteger,
  Habilitada: Yes,
  DataInicioCredito: DateOnly,
  DataFimCredito: DateOnly,
  DataInicioDebito: DateOnly,
  DataFimDebito: DateOnly,
})
export type HabilitacaoContaServidorPostRec = Value<typeof HabilitacaoContaServidorPostRec>

/** A later day until which somebody may make up for hours. */
export const GetProrrogacaoNotasFrequenciaServidorRestResponseRec = record({
  IdNota: LongInteger,
  Vencimento: DateOnly,
  NovoVencimento: DateOnly,
  Justificativa: Text,
})
export const PostProrrogacaoNotaFrequenciaServidorRestRequestRec = record({
  NovoVencimento: Text,
  Justificativa: Text,
})

export const HabilitarContaServidor = screen('FrequenciaLider.HabilitarContaServidor', {})
export const CarregarHabilitacao = HabilitarContaServidor.dataAction(
  'Carregar',
  {
    ...reply,
    Tipos: list(TipoContaRec),
    /** What holds for each type, where somebody has set it. */
    Habilitacoes: list(HabilitacaoContaServidorPostRec),
    /** Until when hours of the last sheet are to be made up for, by now. */
    Vencimento: DateOnly,
    Notas: list(GetProrrogacaoNotasFrequenciaServidorRestResponseRec),
  },
  { values: doServidor },
)
export const PostHabilitacaoContaServidor = HabilitarContaServidor.serverAction(
  'PostHabilitacaoContaServidor',
  { TokenJWT: Text, ...doServidor, Request: HabilitacaoContaServidorPostRec },
  reply,
)
export const PostProrrogacaoNotaFrequenciaServidor = HabilitarContaServidor.serverAction(
  'PostProrrogacaoNotaFrequenciaServidor',
  { TokenJWT: Text, ...doServidor, Request: PostProrrogacaoNotaFrequenciaServidorRestRequestRec },
  reply,
)
export const DeleteNotasProrrogacaoFrequenciaServidor = HabilitarContaServidor.serverAction(
  'DeleteNotasProrrogacaoFrequenciaServidor',
  { TokenJWT: Text, idNota: LongInteger },
  reply,
)
