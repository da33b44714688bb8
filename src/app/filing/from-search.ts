import { ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'
import { DateOnly } from '../../runtime/record.ts'
import { callServer } from '../../runtime/server.ts'
import { daysAfter, latestOf } from '../text/days.ts'
import { today } from '../text/formats.ts'
import { isConfirmed } from './filed/confirmed.ts'
import { isDecided } from './filed/states.ts'
import { CarregarSolicitacoes, type Detailed } from './requests.ts'
import { savedIn } from './saved.ts'

/** For so many days a decision is new. */
const RECENT = 30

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
  // Nobody says whether a decision waits to be confirmed: a recent one does until the person has done so on this device.
  const decidedOn = latestOf(
    ...detail.Despachos.map(({ dataFim, dataInicio }) => DateOnly.read(dataFim || dataInicio)),
  )
  const isRecent = !decidedOn || decidedOn >= daysAfter(today(), -RECENT)
  detail.AguardaCiencia ||=
    isDecided(detail.Requerimento) && isRecent && !(await isConfirmed(CodigoRequerimento))
  return { RequerimentoDetalheFetch }
}
