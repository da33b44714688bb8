import { watchDebounced } from '@vueuse/core'
import { computed, ref, watch } from 'vue'
import { client } from '../../app/client.ts'
import { GeraCacheMensagem } from '../../app/inbox/unread.ts'
import { announce, SetFocus } from '../../app/page/accessibility.ts'
import { online } from '../../device/network.ts'
import { useDataAction, useServer } from '../../runtime/server.ts'
import { AtualizaListaPaginacao, CarregarMensagens, ContarNaLista, ExcluirNaLista } from './contract.ts'
import type { ItensMensagemRec } from './records.ts'
import { answersNow, listaMensagensOf, retirar } from './shown.ts'

/** Where the person was in the list: how far it had been loaded, whether more followed, and what was searched. */
interface Place {
  busca: string
  ate: number
  temMais: boolean
}
/** No page says whether another follows. Whichever is shorter than this is the last. */
const SHORTEST = 10

/** The messages of the inbox: searched, a page at a time, ticked and deleted. */
export function useInbox() {
  const place = history.state?.caixa as Place | undefined
  const busca = ref(place?.busca ?? '')
  const listaMensagens = listaMensagensOf(busca.value, Boolean(place))
  /** The search that the list on show answers. */
  let buscada = busca.value
  /** How far the list had come when it was left. */
  let ate = place?.ate ?? 0
  const ultima = () => listaMensagens.Itens.at(-1)?.Id ?? 0
  const temMais = ref(place?.temMais ?? false)
  function remember() {
    const caixa: Place = { busca: buscada, ate: ultima(), temMais: temMais.value }
    history.replaceState({ ...history.state, caixa }, '')
  }

  /** Ticks of messages that a search hides wait until these show again. */
  const marcadas = new Set<number>()
  const comMarca = (itens: ItensMensagemRec[]) =>
    itens.map(item => ({ ...item, Selecionado: marcadas.has(item.Id) }))

  let asked = busca.value
  let askedTo = 0
  const carregar = useDataAction(CarregarMensagens, {
    inputs() {
      asked = busca.value.trim()
      // A list that is loaded again is as long as it was.
      askedTo = asked === buscada ? ate || ultima() : 0
      return { Busca: asked, AteMensagem: askedTo }
    },
    after({ mensagemResponse: { Itens } }) {
      const isNewSearch = asked !== buscada
      buscada = asked
      ate = 0
      answersNow(asked)
      listaMensagens.Itens = comMarca(Itens)
      // What follows a message doesn't change with newer ones.
      if (!askedTo || ultima() !== askedTo) temMais.value = Itens.length >= SHORTEST
      remember()
      const total = `${Itens.length}${temMais.value ? ' ou mais' : ''}`
      if (isNewSearch) announce(total === '1' ? '1 mensagem encontrada' : `${total} mensagens encontradas`)
    },
  })
  watchDebounced(busca, () => busca.value.trim() !== asked && carregar.refresh(), { debounce: 300 })

  let continued = ''
  const pagina = useDataAction(AtualizaListaPaginacao, {
    start: false,
    inputs() {
      continued = buscada
      return { Busca: buscada, AposMensagem: ultima() }
    },
    after({ response: { Itens } }) {
      if (continued !== buscada) return
      const shown = new Set(listaMensagens.Itens.map(({ Id }) => Id))
      const further = Itens.filter(({ Id }) => !shown.has(Id))
      listaMensagens.Itens.push(...comMarca(further))
      temMais.value = further.length >= SHORTEST
      remember()
      // Who came with the keyboard goes on where the list does.
      if (further[0]) SetFocus(`mensagem-${further[0].Id}`)
      else announce('Não há mensagens mais antigas')
    },
  })

  const exibirBotoes = ref(false)
  const selecionadas = computed(() => listaMensagens.Itens.filter(({ Selecionado }) => Selecionado))
  function SelecionarItem(item: ItensMensagemRec, isSelected: boolean) {
    item.Selecionado = isSelected
    if (isSelected) marcadas.add(item.Id)
    else marcadas.delete(item.Id)
  }
  const todas = computed({
    get: () => selecionadas.value.length > 0 && selecionadas.value.length === listaMensagens.Itens.length,
    set: isSelected => {
      for (const item of listaMensagens.Itens) SelecionarItem(item, isSelected)
    },
  })
  function DesfazerOnClick() {
    marcadas.clear()
    for (const item of listaMensagens.Itens) item.Selecionado = false
  }
  // Who comes back to the list has left its ticks behind.
  DesfazerOnClick()
  function EditarOnClick() {
    exibirBotoes.value = !exibirBotoes.value
    if (!exibirBotoes.value) DesfazerOnClick()
  }

  const naoLidas = ref<number>()
  const contar = async () => {
    naoLidas.value = (await GeraCacheMensagem(ContarNaLista)) ?? naoLidas.value
  }
  void contar()
  watch(online, now => now && naoLidas.value === undefined && contar())

  const call = useServer()
  /** Deletes what is ticked and on show; what a search hides stays. */
  async function excluir() {
    const ids = selecionadas.value.map(({ Id }) => Id)
    const at = listaMensagens.Itens.findIndex(({ Id }) => Id === ids.at(-1))
    const next = listaMensagens.Itens[at + 1]
    await call(
      ExcluirNaLista,
      { listaMensagens: [{ ListaIds: ids.map(String) }], CPF: client.UserCPF },
      {
        done: ids.length === 1 ? 'Mensagem excluída.' : `${ids.length} mensagens excluídas.`,
        sent: () => retirar(ids),
      },
    )
    EditarOnClick()
    remember()
    // The button that had the focus is gone.
    if (next) SetFocus(`mensagem-${next.Id}`)
    void contar()
    if (!listaMensagens.Itens.length) await carregar.refresh()
  }

  return {
    listaMensagens,
    busca,
    carregar,
    temMais,
    CarregarMais: pagina.refresh,
    AtualizarPagina: () => Promise.all([carregar.refresh(), contar()]),
    naoLidas,
    exibirBotoes,
    selecionadas,
    todas,
    SelecionarItem,
    EditarOnClick,
    excluir,
  }
}
