import type { ListaMetadadoRestDTOItemRec } from '../../../records/requests/request.ts'
import type { RequestKind } from '../kinds.ts'
import type { Rows } from '../rows.ts'

type Metadados = ListaMetadadoRestDTOItemRec[]

/** How a kind stands among the codes that a step hasn't changed: one of its values may have the same code. */
export const asKept = (kind: string) => `tipo ${kind}`

/** What stands under each code; a code without any value is as good as none. */
export const valuesOf = (metadados: Metadados) =>
  new Map(
    metadados.map(({ Codigo, MetadadoValorRestDTO: valores }) => [
      Codigo,
      valores.some(({ Valor }) => Valor) ? JSON.stringify(valores) : '',
    ]),
  )

const holds = ({ columns, numbered }: Rows, code: string) =>
  Object.values(columns).some(
    ([own]) => code === own || (numbered && code.startsWith(own) && /^\d+$/.test(code.slice(own.length))),
  )

/**
 * A request as several tabs or devices have filled it in: what one of them has left as it read it, or doesn't know, stays
 * as the server has it. Things that a request lists change as one.
 */
export function merge(
  stored: Metadados,
  sent: Metadados,
  left: string[],
  data: RequestKind['data'] = {},
): Metadados {
  const lists = Object.values(data).filter(said => typeof said !== 'string')
  const partOf = (code: string) => lists.find(list => holds(list, code)) ?? code
  const changed = new Set(
    sent.filter(({ Codigo }) => !left.includes(Codigo)).map(({ Codigo }) => partOf(Codigo)),
  )
  const isChanged = ({ Codigo }: ListaMetadadoRestDTOItemRec) => changed.has(partOf(Codigo))
  return [...stored.filter(item => !isChanged(item)), ...sent.filter(isChanged)]
}
