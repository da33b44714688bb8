import { screen } from '../../../runtime/contract.ts'
import { Bool, list, Text } from '../../../runtime/record.ts'
import { GetAcaoJudicialServidorResponseRec } from './records.ts'

export const PagamentoDecisaoJudicialDetalhe = screen('Financeiro.PagamentoDecisaoJudicialDetalhe', {})
export const CarregarAcoes = PagamentoDecisaoJudicialDetalhe.dataAction('CarregarDados', {
  Sucesso: Bool,
  MensagemErroAcaoJudicial: Text,
  AcoesJudiciais: list(GetAcaoJudicialServidorResponseRec),
})
