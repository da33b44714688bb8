import { ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'
import { callServer } from '../../runtime/server.ts'
import { isConfirmed } from './filed/confirmed.ts'
import { isDecided } from './filed/states.ts'
import { CarregarSolicitacoes, type Detailed } from './requests.ts'
import { savedIn } from './saved.ts'

/** How the request in a reply stands, and under which link. */
export async function standingOf(outputs: object) {
  const code = savedIn(outputs).request?.CodigoRequerimento
  const { ListaRequerimentos } = code ? await callServer(CarregarSolicitacoes) : { ListaRequerimentos: [] }
  const found = ListaRequerimentos.find(({ CodigoRequerimento }) => CodigoRequerimento === code)
  return found && { Estado: found.Estado, VinculoServidor: found.VinculoServidor }
}

/** Of which kind a request is, and how it stands, may be told by the search alone. */
export async function withItem({ RequerimentoDetalheFetch }: Detailed) {
  const detail = RequerimentoDetalheFetch.ServicoDetalharRequerimentoDTO.RequerimentoDetalheRestDTO
  const { CodigoRequerimento } = detail
  const found = await callServer(CarregarSolicitacoes)
  const isOnboarding = found.ListaRequerimentoQXINGRESSO.some(
    ({ ServicoDetalharRequerimentoDTO }) =>
      ServicoDetalharRequerimentoDTO.RequerimentoDetalheRestDTO.CodigoRequerimento === CodigoRequerimento,
  )
  detail.Requerimento =
    found.ListaRequerimentos.find(item => item.CodigoRequerimento === CodigoRequerimento) ??
    ListaRequerimentoRestDTOItemRec({
      CodigoRequerimento,
      CodigoTemplateGed: isOnboarding ? 'QXINGRESSO' : '',
    })
  // Nobody says whether a decision waits to be confirmed: it is offered until the person has done so.
  detail.AguardaCiencia ||= isDecided(detail.Requerimento) && !(await isConfirmed(CodigoRequerimento))
  return { RequerimentoDetalheFetch }
}
