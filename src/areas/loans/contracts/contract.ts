import { reply, screen } from '../../../runtime/contract.ts'
import { Text } from '../../../runtime/record.ts'
import {
  ContratoConsignacaoRequestRec,
  GetConsignacaoContratoDetalheRestResponseRec,
  GetConsignacaoContratoRestResponseRec,
} from '../records.ts'

export const ContratosPendenteAnuencia = screen('Consignacoes.ContratosPendenteAnuencia', {})
export const CarregarPendentes = ContratosPendenteAnuencia.dataAction('Carregar', {
  ...reply,
  Response: GetConsignacaoContratoRestResponseRec,
})

export const DetalheContrato = screen('Consignacoes.DetalheContrato', { Cnpj: Text, numeroContrato: Text })
export const CarregarContrato = DetalheContrato.dataAction('Carregar', {
  ...reply,
  Response: GetConsignacaoContratoDetalheRestResponseRec,
})
const resposta = { TokenJWT: Text, Contrato: ContratoConsignacaoRequestRec }
export const AceitarContrato = DetalheContrato.serverAction('AceitarContrato', resposta, reply)
export const RejeitarContrato = DetalheContrato.serverAction('RejeitarContrato', resposta, reply)
