import { CarregarSolicitacao } from '../../app/filing/requests.ts'
import { callServer } from '../../runtime/server.ts'

/** What every request shows, as the common detail tells it. */
export async function pedidoDe(codigo: number) {
  const { RequerimentoDetalheFetch, ObservacaoGestor } = await callServer(CarregarSolicitacao, {
    NumeroRequerimento: String(codigo),
  })
  const { RequerimentoDetalheRestDTO } = RequerimentoDetalheFetch.ServicoDetalharRequerimentoDTO
  return { RequerimentoDetalhe: RequerimentoDetalheRestDTO, ObservacaoGestor }
}

export async function anexosDe(codigo: number) {
  const { Anexos, Requerimento } = (await pedidoDe(codigo)).RequerimentoDetalhe
  return { Anexos, VinculoServidor: Requerimento.VinculoServidor }
}
