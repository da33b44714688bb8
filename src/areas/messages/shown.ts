import { reactive } from 'vue'
import { client } from '../../app/client.ts'
import { GetListaMensagensRestResponseRec as Lista } from './records.ts'

/** The list as the inbox shows it, or as it was left: Back finds it at once, however slow the network is. */
let shown = { session: '', lista: reactive(Lista()) }

export function listaMensagensOf(isReturn: boolean) {
  const { TokenJWT: session } = client
  if (!isReturn || shown.session !== session) shown = { session, lista: reactive(Lista()) }
  return shown.lista
}

/** What a message's own screen does to it holds for the list behind that screen, too. */
export function marcarLida(id: number) {
  const mensagem = shown.lista.Itens.find(({ Id }) => Id === id)
  if (mensagem) mensagem.Lida = true
}
export function retirar(ids: number[]) {
  shown.lista.Itens = shown.lista.Itens.filter(({ Id }) => !ids.includes(Id))
}
