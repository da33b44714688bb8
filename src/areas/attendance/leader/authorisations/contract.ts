import { DadosCabecalhoServidorRec } from '../../../../app/team/records.ts'
import { oneOf } from '../../../../records/words.ts'
import { reply, screen } from '../../../../runtime/contract.ts'
import { Bool, DateOnly, LongInteger, list, record, Text, type Value } from '../../../../runtime/record.ts'

/** A request to work on a day on which one doesn't, as the leader sees it. */
export const ListaSolicitacoesAutorizacaoChefeRec = record({
  Id: LongInteger,
  Servidor: DadosCabecalhoServidorRec,
  Data: DateOnly,
  DetalhePedido: Text,
  Situacao: oneOf('Em Análise', 'Deferido', 'Indeferido'),
  Motivo: Text,
})
export type ListaSolicitacoesAutorizacaoChefeRec = Value<typeof ListaSolicitacoesAutorizacaoChefeRec>
export const FrequenciaAvaliacaoSolicitacaoDNURec = record({ Deferido: Bool, id: LongInteger, motivo: Text })

export const AutorizacoesLider = screen('FrequenciaLider.AutorizacoesLider', {})
const ListaSolicitacoesDNUItens = screen('FrequenciaLider.ListaSolicitacoesDNUItens', { Decididas: Bool })
export const CarregarDadosSolicitacao = ListaSolicitacoesDNUItens.dataAction('CarregarDadosSolicitacao', {
  ...reply,
  ListaFiltrada: list(ListaSolicitacoesAutorizacaoChefeRec),
})
export const PutFrequenciaAvaliacaoSolicitacaoDNU = ListaSolicitacoesDNUItens.serverAction(
  'PutFrequenciaAvaliacaoSolicitacaoDNU',
  { TokenJWT: Text, Request: FrequenciaAvaliacaoSolicitacaoDNURec },
  reply,
)
