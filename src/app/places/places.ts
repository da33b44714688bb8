import { computed, reactive, ref, watch } from 'vue'
import {
  type EnderecoRec,
  EstadoRec,
  MunicipioRec,
  TipoLogradouroRec,
} from '../../records/requests/places.ts'
import { sourceRec } from '../../records/requests/postal-code.ts'
import type { Outputs } from '../../runtime/contract.ts'
import { useDataAction, useServer } from '../../runtime/server.ts'
import { useKept } from '../offline/kept.ts'
import { announce } from '../page/accessibility.ts'
import { digitsOf } from '../text/text.ts'
import { BuscarCep, CarregarLugares, CarregarMunicipios } from './contract.ts'

let known: Outputs<typeof CarregarLugares> | undefined
/** The lists of states, street types and countries, read once while the app is open. */
export const usePlaces = () =>
  useKept(CarregarLugares, {
    first: known,
    renew: !known,
    after: outputs => {
      known = outputs
    },
  })

/** The municipalities of a state. They follow the state, and never show under another. */
export function useMunicipalities(SiglaUF: () => string) {
  const load = useDataAction(CarregarMunicipios, {
    start: false,
    inputs: () => ({ SiglaUF: SiglaUF() }),
  })
  // The error shows where the list should be, with a way to try again.
  const retry = () => load.refresh().catch(() => {})
  watch(
    SiglaUF,
    state => {
      load.outputs.Response = []
      if (state) retry()
    },
    { immediate: true },
  )
  return reactive({
    list: computed(() => (SiglaUF() ? load.outputs.Response : [])),
    error: computed(() => (SiglaUF() ? load.error : '')),
    loading: computed(() => load.status === 'loading'),
    retry,
  })
}

const OFFER = 'Com o CEP, o endereço se preenche.'
/**
 * Fills an address from the postal code that a person types. What the code doesn't tell is theirs to fill in, and
 * `hint` says so.
 */
export function usePostalCode(address: () => EnderecoRec, places: ReturnType<typeof usePlaces>) {
  const call = useServer()
  const hint = ref(OFFER)
  let last = sourceRec()

  function choose(type: string, state: string) {
    const to = address()
    const { TipoLogradouroList, EstadoList } = places.outputs
    to.TipoLogradouro = TipoLogradouroList.find(({ Descricao }) => Descricao === type) ?? TipoLogradouroRec()
    to.Estado = EstadoList.find(({ Sigla }) => Sigla === state) ?? EstadoRec({ Sigla: state })
  }
  // Over a slow network the lists come after what is to be chosen from them.
  watch(
    () => places.outputs,
    () => {
      const { Estado, TipoLogradouro } = address()
      if (last.uf && !TipoLogradouro.Codigo) choose(last.tipoLogradouro, Estado.Sigla)
    },
  )

  function fill(found: sourceRec) {
    const to = address()
    // A code for a whole town takes back what the last code filled in, but nothing that the person wrote.
    const text = (written: string, name: 'logradouro' | 'bairro' | 'tipoLogradouro') =>
      found[name] || (written === last[name] ? '' : written)
    choose(text(to.TipoLogradouro.Descricao, 'tipoLogradouro'), found.uf)
    to.Logradouro = text(to.Logradouro, 'logradouro')
    to.Bairro = text(to.Bairro, 'bairro')
    to.Municipio = MunicipioRec({ Codigo: found.codigoMunicipio, Descricao: found.municipio })
    last = found
  }

  async function search() {
    const cep = digitsOf(address().Cep)
    const isCurrent = () => cep === digitsOf(address().Cep)
    hint.value = cep.length === 8 ? 'Buscando o endereço…' : OFFER
    if (cep.length !== 8) return
    let outcome = 'Endereço encontrado. Confira e complete.'
    try {
      const reply = await call(BuscarCep, { cep })
      const found = reply.Response.Hits.Hits[0]?.source
      if (!isCurrent()) return
      if (found) fill(found)
      else outcome = 'CEP não encontrado. Preencha o endereço.'
    } catch (fault) {
      if (!isCurrent()) return
      outcome = (fault as Error).message
    }
    hint.value = outcome
    announce(outcome)
  }
  return reactive({ hint, search })
}
