import { computed, reactive, ref, watch } from 'vue'
import {
  type EnderecoRec,
  EstadoRec,
  MunicipioRec,
  TipoLogradouroRec,
} from '../../records/requests/places.ts'
import type { sourceRec } from '../../records/requests/postal-code.ts'
import type { Outputs } from '../../runtime/contract.ts'
import { here } from '../../runtime/here.ts'
import { useDataAction, useServer } from '../../runtime/server.ts'
import { useKept } from '../offline/kept.ts'
import { announce } from '../page/accessibility.ts'
import { digitsOf } from '../text/text.ts'
import { CarregarLugares, GetMunicipio, getCep } from './contract.ts'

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
  const load = useDataAction(here(GetMunicipio), {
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
const textsOf = ({ TipoLogradouro, Logradouro, Bairro, Numero, Complemento }: EnderecoRec) => ({
  tipoLogradouro: TipoLogradouro.Descricao,
  logradouro: Logradouro,
  bairro: Bairro,
  numero: Numero,
  complemento: Complemento,
})
type Texts = ReturnType<typeof textsOf>
/**
 * Fills an address from the postal code that a person types. What the code doesn't tell is theirs to fill in, and
 * `hint` says so. What they type stays, and what belonged to the street of the code before goes with it.
 */
export function usePostalCode(address: () => EnderecoRec, places: ReturnType<typeof usePlaces>) {
  const call = useServer()
  const searchCode = here(getCep)
  const hint = ref(OFFER)
  let chosen = { tipoLogradouro: '', uf: '' }
  /** The code before, and what came with it; none before the first one, and after one that nobody knows. */
  let before: { cep: string; texts: Partial<Texts> } | undefined
  const codeOf = () => digitsOf(address().Cep)
  // An address that was there already came whole.
  const stop = watch(
    codeOf,
    (_, cep) => {
      if (cep.length === 8) before = { cep, texts: textsOf(address()) }
    },
    { flush: 'sync' },
  )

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
      if (chosen.uf && !TipoLogradouro.Codigo) choose(chosen.tipoLogradouro, Estado.Sigla)
    },
  )

  /** `asked` is what stood there when the search began. */
  function fill(cep: string, asked: Texts, found?: sourceRec) {
    const to = address()
    const now = textsOf(to)
    /** What came with another code; the same one, typed again, takes nothing away. */
    const old = before && before.cep !== cep ? before.texts : undefined
    const text = (name: keyof Texts) => {
      if (now[name] !== asked[name]) return now[name]
      if (name === 'numero' || name === 'complemento') return old ? '' : now[name]
      // A code for a whole town takes back what the last one brought, but nothing that the person wrote.
      return found?.[name] || (now[name] === old?.[name] ? '' : now[name])
    }
    chosen = { tipoLogradouro: text('tipoLogradouro'), uf: found?.uf ?? to.Estado.Sigla }
    if (found || chosen.tipoLogradouro !== now.tipoLogradouro) choose(chosen.tipoLogradouro, chosen.uf)
    const [Logradouro, Bairro, Numero, Complemento] = [
      text('logradouro'),
      text('bairro'),
      text('numero'),
      text('complemento'),
    ]
    Object.assign(to, { Logradouro, Bairro, Numero, Complemento })
    if (found) to.Municipio = MunicipioRec({ Codigo: found.codigoMunicipio, Descricao: found.municipio })
    if (found || old) before = found && { cep, texts: found }
  }

  /** Whoever goes on before the new code's street is known must not take the old one along. */
  function leaveStreet(cep: string) {
    if (!before) return
    const to = address()
    const { logradouro = '' } = before.texts
    if (cep === before.cep) to.Logradouro ||= logradouro
    else if (to.Logradouro === logradouro) to.Logradouro = ''
  }

  async function search() {
    stop()
    const cep = codeOf()
    const isCurrent = () => cep === codeOf()
    hint.value = cep.length === 8 ? 'Buscando o endereço…' : OFFER
    if (cep.length !== 8) return
    leaveStreet(cep)
    const asked = textsOf(address())
    let outcome: string
    try {
      const reply = await call(searchCode, { cep })
      const found = reply.Response.Hits.Hits[0]?.source
      if (!isCurrent()) return
      fill(cep, asked, found)
      // A small town has one code for all its streets.
      if (found?.logradouro) outcome = 'Endereço encontrado. Confira e complete.'
      else if (found) outcome = 'Este CEP não diz a rua. Preencha o endereço.'
      else outcome = 'CEP não encontrado. Preencha o endereço.'
    } catch (fault) {
      if (!isCurrent()) return
      // The old street has another code, whether or not somebody can tell the new one.
      fill(cep, asked)
      outcome = (fault as Error).message
    }
    hint.value = outcome
    announce(outcome)
  }
  return reactive({ hint, search })
}
