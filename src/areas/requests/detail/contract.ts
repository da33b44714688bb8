import { DespachoItemRec, ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { list, record, Text } from '../../../runtime/record.ts'

/** One request in the history of its kind, with the steps of its processing. */
export const HistoricoItemRec = record({
  Requerimento: ListaRequerimentoRestDTOItemRec,
  Tramitacoes: list(DespachoItemRec),
})

export const SolicitacaoHistorico = screen('Solicitacoes.SolicitacaoHistorico', {
  TipoDeSolicitacaoParam: Text,
  VinculoTerceiroParam: Text,
})
export const CarregarHistorico = SolicitacaoHistorico.dataAction(
  'Carregar',
  { ...reply, Historico: list(HistoricoItemRec) },
  { values: { TipoDeSolicitacao: Text, VinculoTerceiro: Text } },
)
