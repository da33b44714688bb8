import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, LongInteger, Text } from '../../../runtime/record.ts'
import {
  ConsultarAuxilioAlimentacaoResponseRec,
  ResponseObterMesAnoPagamentoRec,
  SimularPagamentoAuxilioAlimentacaoRestRec,
} from './records.ts'

export const AuxilioAlimentacao = screen('AuxilioAlimentacao.AuxilioAlimentacao', {
  CodigoRequerimentoInput: Text,
  IsCorrecao: Bool,
  Preparacao: Bool,
})
export const Carregar = AuxilioAlimentacao.dataAction('Carregar', {
  ...reply,
  Consulta: ConsultarAuxilioAlimentacaoResponseRec,
  Simulacao: SimularPagamentoAuxilioAlimentacaoRestRec,
  /** What the person began and didn't send, or 0. */
  CodigoRascunho: LongInteger,
})
export const GetObterMesAnoPagamento = AuxilioAlimentacao.serverAction(
  'GetObterMesAnoPagamento',
  { TokenJWT: Text },
  { ...reply, Response: ResponseObterMesAnoPagamentoRec },
  'PWS1PNz6t4dy8SSQH8FBqg',
)
