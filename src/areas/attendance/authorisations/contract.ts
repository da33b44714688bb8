import { reply, screen } from '../../../runtime/contract.ts'
import { DateOnly, LongInteger, list, record, Text, type Value } from '../../../runtime/record.ts'

/** A request to work on a day on which one doesn't work. */
export const PutFrequenciaIncluirSolicitacaoAutorizacaoRequestRec = record({
  Data: Text,
  DetalhePedido: Text,
})
/** Such a request as it is read back. */
export const GetFrequenciaSolicitacaoAutorizacaoRec = record({
  Id: LongInteger,
  Data: DateOnly,
  DetalhePedido: Text,
  /** "Em Análise", "Deferido" or "Indeferido". */
  Situacao: Text,
  /** Why the leader decided so. */
  Motivo: Text,
})
export type GetFrequenciaSolicitacaoAutorizacaoRec = Value<typeof GetFrequenciaSolicitacaoAutorizacaoRec>

export const Autorizacoes = screen('Frequencia.Autorizacoes', {})
export const CarregarAutorizacoes = Autorizacoes.dataAction('Carregar', {
  ...reply,
  Response: list(GetFrequenciaSolicitacaoAutorizacaoRec),
})

export const IncluirAutorizacao = screen('Frequencia.IncluirAutorizacao', { Data: DateOnly })
export const PutFrequenciaIncluirSolicitacaoAutorizacao = IncluirAutorizacao.serverAction(
  'PutFrequenciaIncluirSolicitacaoAutorizacao',
  { TokenJWT: Text, Request: PutFrequenciaIncluirSolicitacaoAutorizacaoRequestRec },
  reply,
)
