import { CarregarSolicitacao } from '../../app/filing/requests.ts'
import { CarregarIngressos } from '../../app/onboarding/contract.ts'
import { callServer, refused } from '../../runtime/server.ts'
import { CarregarPasso6 } from './contract.ts'
import { documentosEm } from './documents.ts'
import { proximoDe } from './next.ts'
import { isTermoAssinado } from './papers.ts'
import { pendencias } from './progress.ts'

async function detalheDe(NumeroRequerimento: string) {
  const { RequerimentoDetalheFetch, ObservacaoGestor } = await callServer(CarregarSolicitacao, {
    NumeroRequerimento,
    IsVRDA: true,
  })
  return {
    ...RequerimentoDetalheFetch.ServicoDetalharRequerimentoDTO.RequerimentoDetalheRestDTO,
    ObservacaoGestor,
  }
}
export const isAssinado = async (codigo: string) => isTermoAssinado((await detalheDe(codigo)).Anexos)

/**
 * How a request stands. The list at home tells its situation, and forgets the ones that have ended; its detail has papers and
 * dispatches, and the review what was filled in. Once it is sent, the review may be closed.
 */
export async function comoEsta(codigo: string) {
  const [{ ListaRequerimentosVrda }, detalhe, revisao] = await Promise.all([
    callServer(CarregarIngressos),
    detalheDe(codigo),
    callServer(CarregarPasso6, { CodigoRequerimento: codigo }).catch(refused(() => {})),
  ])
  const esta = ListaRequerimentosVrda.find(({ CodigoRequerimento }) => String(CodigoRequerimento) === codigo)
  const Situacao = (esta ?? detalhe.Requerimento).Situacao || 'Encerrado'
  const metadados = revisao?.PostGravarRequerimentoOut.requerimentoGravarRestDTO.MetadadoRestDTO ?? []
  const pedido = { metadados, anexos: documentosEm(metadados, detalhe.Anexos) }
  return {
    Situacao,
    pedido,
    Proximo: proximoDe(Situacao, pedido),
    /** The first step that lacks something; the review where nothing does. */
    PassoPendente: pendencias(pedido)[0]?.passo ?? 6,
    Despachos: detalhe.Despachos,
    ObservacaoGestor: detalhe.ObservacaoGestor,
  }
}
