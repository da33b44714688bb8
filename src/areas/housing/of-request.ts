import { CarregarSolicitacao } from '../../app/filing/requests.ts'
import { call } from '../../runtime/server.ts'
import type { Detalhado } from './flow.ts'

/** What every request shows may be told by the common detail alone. */
export async function comPedido({ RequerimentoDetalhe }: Detalhado, codigo: number) {
  if (RequerimentoDetalhe.Requerimento.CodigoRequerimento || !codigo) return
  const { RequerimentoDetalheFetch, ObservacaoGestor } = await call(CarregarSolicitacao, {
    NumeroRequerimento: String(codigo),
  })
  const { RequerimentoDetalheRestDTO } = RequerimentoDetalheFetch.ServicoDetalharRequerimentoDTO
  return { RequerimentoDetalhe: RequerimentoDetalheRestDTO, ObservacaoGestor }
}
