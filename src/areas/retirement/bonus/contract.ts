import { PostGravaRequerimentoRequestRec } from '../../../records/requests/request.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, DateOnly, exact, list, Text } from '../../../runtime/record.ts'

const pedido = { CodigoRequerimentoInput: Text, IsPreparacao: Bool }

export const AbonoPermanencia = screen('AbonoPermanencia.AbonoPermanencia', pedido)
export const Carregar = AbonoPermanencia.dataAction('Carregar', {
  ...reply,
  /** Whether the screen shows a request that came back. */
  IsCorrecao: Bool,
  /** That request, or another one of this kind that waits to be corrected. */
  RequerimentoCorrecao: PostGravaRequerimentoRequestRec,
  TemPreparacao: Bool,
})

export const AverbacaoTempoContribuicao = screen('AverbacaoTempoContribuicao.AverbacaoTempoContribuicao', {
  IsCorrecao: Bool,
  ...pedido,
})
export const GetDados = AverbacaoTempoContribuicao.dataAction('GetDados', {
  ...reply,
  /** The time that counts already: that of each link, and what was brought along and when it was recognised. */
  Vinculos: list(exact({ Orgao: Text, Inicio: DateOnly, Averbado: DateOnly })),
})
