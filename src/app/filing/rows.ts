import {
  clearValorItem,
  getLinhas,
  getValorItem,
  setLinhas,
  setValorItem,
} from '../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'
import { formatDate } from '../text/formats.ts'
import { typedDate } from '../text/validation.ts'

type Metadados = ListaMetadadoRestDTOItemRec[]

/**
 * A value's code and its name for people. Without a name it shows nowhere; a 'document' is the code of an attached one, and
 * of a 'registration' people read the end.
 */
type Column = readonly [code: string, name?: string, type?: 'date' | 'document' | 'registration']
export type Row<K extends string = string> = Record<K, string>

/** Several things of one sort in a request: periods, dependants, courses. */
export interface Rows<K extends string = string> {
  /** What one of them is called. */
  name: string
  columns: Record<K, Column>
  numbered?: 'from 1' | 'from 2'
  /** What tells one from the others, if that isn't its `Codigo`, or all that is said of it. */
  key?: K[]
  /** There is one of them, or none. */
  isOne?: boolean
}

/**
 * Declares such things once, for the steps that ask for them and for all that shows them. Their values lie side by side
 * under each code, or each thing is `numbered` and has codes of its own: `NOMDEP1`, `NOMDEP2` ("from 1"); `CURSO`, `CURSO2`
 * ("from 2").
 */
/* @__NO_SIDE_EFFECTS__ */
export const rows = <K extends string>(
  name: string,
  columns: Record<K, Column>,
  options: Pick<Rows<NoInfer<K>>, 'numbered' | 'key'> = {},
): Rows<K> => ({ name, columns, ...options })
/** Declares a thing of several parts that a request holds once, if at all. */
/* @__NO_SIDE_EFFECTS__ */
export const one = <K extends string>(name: string, columns: Record<K, Column>): Rows<K> => ({
  name,
  columns,
  isOne: true,
})

const namesOf = <K extends string>({ columns }: Rows<K>) => Object.keys(columns) as K[]
const codesOf = <K extends string>({ columns, numbered }: Rows<K>, at?: number) => {
  const number = at === undefined || (!at && numbered === 'from 2') ? '' : at + 1
  return Object.fromEntries(
    Object.entries<Column>(columns).map(([name, [code]]) => [name, `${code}${number}`]),
  ) as Record<K, string>
}

/** How many places numbered things take in a request, up to the last that holds something. */
function places(metadados: Metadados, things: Rows) {
  const codes = Object.values(things.columns).map(([code]) => code)
  const numbers = metadados
    .filter(({ Codigo }) => getValorItem(metadados, Codigo))
    .flatMap(({ Codigo }) =>
      codes.filter(code => Codigo.startsWith(code)).map(code => Codigo.slice(code.length)),
    )
    .filter(number => (number ? /^[1-9]\d?$/.test(number) : things.numbered === 'from 2'))
  return Math.max(0, ...numbers.map(number => Number(number) || 1))
}

/** The things as the request holds them, dates as people write them. */
export function readRows<K extends string>(metadados: Metadados, things: Rows<K>): Row<K>[] {
  if (!things.numbered) return getLinhas(metadados, codesOf(things))
  return Array.from({ length: places(metadados, things) }, (_, at) => {
    const codes = codesOf(things, at)
    return Object.fromEntries(
      namesOf(things).map(name => [name, getValorItem(metadados, codes[name])]),
    ) as Row<K>
  })
}

export function writeRows<K extends string>(
  metadados: Metadados,
  things: Rows<K>,
  list: Row<K>[],
): Metadados {
  if (!things.numbered) return setLinhas(metadados, codesOf(things), list)
  const length = Math.max(list.length, places(metadados, things))
  let written = metadados
  for (let at = 0; at < length; at++) {
    const codes = codesOf(things, at)
    for (const name of namesOf(things)) {
      const value = list[at]?.[name]
      written = value ? setValorItem(written, codes[name], value) : clearValorItem(written, codes[name])
    }
  }
  return written
}

const convert = <K extends string>(things: Rows<K>, row: Row<K>, date: (text: string) => string) =>
  Object.fromEntries(
    namesOf(things).map(name => [name, things.columns[name][2] === 'date' ? date(row[name]) : row[name]]),
  ) as Row<K>
/** A row with its dates as date fields take them. */
export const toFields = <K extends string>(things: Rows<K>, row: Row<K>) => convert(things, row, typedDate)
export const fromFields = <K extends string>(things: Rows<K>, row: Row<K>) => convert(things, row, formatDate)
