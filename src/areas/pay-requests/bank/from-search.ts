import { client } from '../../../app/client.ts'
import { isAskedFor, isDraft } from '../../../app/filing/filed/states.ts'
import { CarregarSolicitacoes } from '../../../app/filing/requests.ts'
import { callServer } from '../../../runtime/server.ts'

/** What somebody has left of a change under the link in use, and what waits for them, as the search of all requests finds it. */
export async function unfinished() {
  const { ListaRequerimentos } = await callServer(CarregarSolicitacoes, { PesquisaTipoSolicitacao: 'ADSA2' })
  const Solicitacoes = ListaRequerimentos.filter(
    item =>
      item.CodigoTemplateGed === 'ADSA2' &&
      (isDraft(item) || isAskedFor(item)) &&
      [client.UserGrMatricula, ''].includes(item.VinculoServidor),
  )
  return { Solicitacoes }
}
