import { ParcelaFeriasItemRec } from '../../../records/people/vacation.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { DateTime, LongInteger, list, record, Text, type Value } from '../../../runtime/record.ts'

export const AcompanharFerias = screen('GerenciamentoEquipe.AcompanharFerias', {})

/** An instalment as its leader sees it. */
const ParcelaFeriasGestorItemRec = record({
  DataInicio: ParcelaFeriasItemRec.fields.DataInicio,
  DataFim: ParcelaFeriasItemRec.fields.DataFim,
  QuantidadeDias: LongInteger,
  /** Whether it is new; the others are approved already. */
  Situacao: Text,
})

/** The vacations of one year that somebody has asked for. */
export const FeriaItemRec = record({
  Servidor: record({ Nome: Text, Matricula: Text, SiglaUorg: Text }),
  Ano: LongInteger,
  DataSolicitacao: DateTime,
  Parcelas: list(ParcelaFeriasGestorItemRec),
  /** The plan that holds until the decision. */
  ParcelasAnteriores: list(ParcelaFeriasGestorItemRec),
})
export type FeriaItemRec = Value<typeof FeriaItemRec>

const FeriasProximoHomologarDetalhadaRestRec = record({
  DataCarga: Text,
  TotalPaginas: LongInteger,
  Ferias: list(FeriaItemRec),
})

/** The requests without pages. */
export const FeriasProximoHomologarRestRec = record({ DataCarga: Text, Lista: list(FeriaItemRec) })

const FeriasHomologarRecusarBlock = screen('GerenciamentoEquipe.FeriasHomologarRecusarBlock', {})
export const GetFeriasAHomologar = FeriasHomologarRecusarBlock.dataAction(
  'GetDados',
  { ...reply, Response: FeriasProximoHomologarDetalhadaRestRec },
  { values: { PaginaAtual: LongInteger, FiltroNome: Text } },
)

/** A decision on one year of one person, as they had asked for it when the leader read it. */
export const HomologarSolicitacaoRestRec = record({
  Matricula: Text,
  Ano: LongInteger,
  DataSolicitacao: DateTime,
  Motivo: Text,
})
const decisao = { TokenJWT: Text, Request: HomologarSolicitacaoRestRec }
export const HomologarSolicitacaoFerias = FeriasHomologarRecusarBlock.serverAction(
  'HomologarSolicitacaoFerias',
  decisao,
  reply,
)
export const RecusarSolicitacaoFerias = FeriasHomologarRecusarBlock.serverAction(
  'RecusarSolicitacaoFerias',
  decisao,
  reply,
)

/** How many people have approved vacations in a month: the year, then the month ("202703"). */
const ListaTotaiItemRec = record({ MesAno: Text, Quantidade: LongInteger })
const GetFeriasHomologadasporMesRestResponseRec = record({
  DataCarga: Text,
  ListaTotais: list(ListaTotaiItemRec),
})
export const GetFeriasHomologadasPorMes = screen(
  'GerenciamentoEquipe.FeriasHomologadasPorMes',
  {},
).dataAction('GetDados', {
  Response: GetFeriasHomologadasporMesRestResponseRec,
  ...reply,
})
