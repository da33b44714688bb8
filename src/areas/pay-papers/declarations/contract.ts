import { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Binary, LongInteger, list } from '../../../runtime/record.ts'
import { DeclaracaoDataRec, DecTipRec } from './records.ts'

export const ConsultaDeclaracoes = screen('Declaracoes.ConsultaDeclaracoes', {})
export const CarregarDeclaracoes = ConsultaDeclaracoes.dataAction('Carregar', {
  ...reply,
  /** What was asked for and isn't decided yet. */
  EmAndamento: list(ListaRequerimentoRestDTOItemRec),
  Declaracoes: list(DeclaracaoDataRec),
})

export const DetalheDeclaracao = screen('Declaracoes.DetalheDeclaracao', { Id: LongInteger })
export const CarregarDeclaracao = DetalheDeclaracao.dataAction('Carregar', {
  ...reply,
  Declaracao: DeclaracaoDataRec,
  PDF: Binary,
})

/** The code of the request to go on with. */
export const SolicitacaoDeclaracao = screen('SolicitacaoDeclaracao.SolicitacaoDeclaracao', {
  Id: LongInteger,
})
export const GetDados = SolicitacaoDeclaracao.dataAction('GetDados', {
  ...reply,
  ListaDecTip: list(DecTipRec),
})
