import { computed, type Ref, ref, watch } from 'vue'
import {
  clearValorItem,
  getLinhas,
  getValores,
  getValorItem,
  setLinhas,
  setValorItem,
} from '../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'
import { formatDate } from '../text/formats.ts'
import { typedDate } from '../text/validation.ts'

/** The ways in which a step reads and writes the metadata of its request. */
export function requestFields(request: { MetadadoRestDTO: ListaMetadadoRestDTOItemRec[] }) {
  const get = (code: string) => getValorItem(request.MetadadoRestDTO, code)
  function set(code: string, value: string, options?: Parameters<typeof setValorItem>[3]) {
    request.MetadadoRestDTO = setValorItem(request.MetadadoRestDTO, code, value, options)
  }

  return {
    get,
    getAll: (code: string) => getValores(request.MetadadoRestDTO, code),
    set,
    /** Adds a value to those that the code has; codes that describe things together stay aligned. */
    add: (code: string, value: string) => set(code, value, { IsMultivalorado: true }),
    clear(...codes: string[]) {
      for (const code of codes) request.MetadadoRestDTO = clearValorItem(request.MetadadoRestDTO, code)
    },

    /** A code's value for a field: `<TextField v-model="telefone" />`. */
    text: (code: string): Ref<string> => computed({ get: () => get(code), set: value => set(code, value) }),
    /** A date, which the request holds as people write it, for a `DateField`. */
    date: (code: string): Ref<string> =>
      computed({ get: () => typedDate(get(code)), set: iso => set(code, formatDate(iso)) }),
    /** Several things with the same data, each of which has its own code. The list can be changed like any other. */
    rows<K extends string>(codes: Record<K, string>): Ref<Record<K, string>[]> {
      const read = () => getLinhas(request.MetadadoRestDTO, codes)
      const rows = ref(read()) as Ref<Record<K, string>[]>
      const write = () => {
        request.MetadadoRestDTO = setLinhas(request.MetadadoRestDTO, codes, rows.value)
      }
      watch(rows, write, { deep: true })
      // A load may bring others.
      watch(
        () => JSON.stringify(read()),
        json => {
          if (json !== JSON.stringify(rows.value)) rows.value = JSON.parse(json)
        },
      )
      return rows
    },
  }
}
