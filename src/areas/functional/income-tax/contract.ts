import { GetConsultaAutorizacaoAcessoIRPFResponseRec } from '../../../records/people/id-cards.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Text } from '../../../runtime/record.ts'

export const AutorizacaoIRPF = screen('MeusDadosFuncionais.AutorizacaoIRPF', {})
export const CarregarAutorizacaoIRPF = AutorizacaoIRPF.dataAction('Carregar', {
  ...reply,
  Response: GetConsultaAutorizacaoAcessoIRPFResponseRec,
})
export const GravarAutorizacaoIRPF = AutorizacaoIRPF.serverAction(
  'GravarAutorizacaoIRPF',
  { TokenJWT: Text, Autorizacao: Text },
  reply,
)
