import { reactive } from 'vue'
import { client } from '../../app/client.ts'
import { GetListaMensagensRestResponseRec as Lista } from './records.ts'

const emptyList = (busca: string) => ({ session: client.TokenJWT, busca, lista: reactive(Lista()) })
/** The list as the inbox shows it, or as it was left: Back finds it at once, however slow the network is. */
let shown = emptyList('')

/** The list that answers a search: the one that was left, for who comes back to it. */
export function listaMensagensOf(busca: string, isReturn: boolean) {
  if (!isReturn || shown.session !== client.TokenJWT || shown.busca !== busca) shown = emptyList(busca)
  return shown.lista
}
/** The list answers another search from now on. */
export const answersNow = (busca: string) => {
  shown.busca = busca
}

/** What a message's own screen does to it holds for the list behind that screen, too. */
export function marcarLida(id: number) {
  const mensagem = shown.lista.Itens.find(({ Id }) => Id === id)
  if (mensagem) mensagem.Lida = true
}
export function retirar(ids: number[]) {
  shown.lista.Itens = shown.lista.Itens.filter(({ Id }) => !ids.includes(Id))
}
