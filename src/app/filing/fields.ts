import { computed, type Ref, ref, watch } from 'vue'
import { clearValorItem, getValores, getValorItem, setValorItem } from '../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'
import { formatDate } from '../text/formats.ts'
import { typedDate } from '../text/validation.ts'
import { fromFields, type Row, type Rows, readRows, toFields, writeRows } from './rows.ts'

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
    /** The periods, dependants or courses that the kind declares. The list can be changed like any other. */
    rows<K extends string>(things: Rows<K>): Ref<Row<K>[]> {
      const read = () => readRows(request.MetadadoRestDTO, things).map(row => toFields(things, row))
      const list = ref(read()) as Ref<Row<K>[]>
      /** What the request held after the last change here: an empty row at the end needn't stand in it. */
      let own = ''
      watch(
        list,
        rows => {
          const written = rows.map(row => fromFields(things, row))
          request.MetadadoRestDTO = writeRows(request.MetadadoRestDTO, things, written)
          own = JSON.stringify(read())
        },
        { deep: true, flush: 'sync' },
      )
      // A load may bring others.
      watch(
        () => JSON.stringify(read()),
        json => {
          if (json !== own) list.value = JSON.parse(json)
        },
      )
      return list
    },
  }
}
