import { screen } from '../runtime/contract.ts'
import { Bool, Text } from '../runtime/record.ts'

export const SolicitacaoDetalhe = screen('Solicitacoes.SolicitacaoDetalhe', {
  NumeroRequerimento: Text,
  IsVRDA: Bool,
})
