import { callServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { CarregarSolicitacoes } from './requests.ts'

/** The requests of these kinds under the link in use, as the search of all requests finds them. */
export async function begunOf(kinds: string[]) {
  const { ListaRequerimentos } = await callServer(CarregarSolicitacoes)
  const Solicitacoes = ListaRequerimentos.filter(
    item =>
      kinds.includes(item.CodigoTemplateGed) && [client.UserGrMatricula, ''].includes(item.VinculoServidor),
  )
  return { Solicitacoes }
}
