import files from 'virtual:request-kinds'
import { type FunctionalComponent, shallowReactive } from 'vue'
import type { Rows } from './rows.ts'

/** A document that a request takes. */
export interface DocumentType {
  TipoDocumento: string
  NomeDocumento: string
}

export interface RequestKind {
  name: string
  /** From `@lucide/vue`. */
  icon: FunctionalComponent
  /** What it is for, in a few words. */
  text?: string
  /** The screen on which a new one begins. */
  start: string
  /** Another form of the same, which the server opens to some in its place. */
  variant?: string
  /** Where it begins for whoever has chosen this kind already, if elsewhere: one wizard may serve several. */
  chosen?: string
  /** Where a draft goes on: an address to which the request's code is added. */
  resume: string
  /** Where a request that came back is corrected, if elsewhere. */
  correct?: string
  /** Where one that the administration has prepared is filled in, if elsewhere. */
  prepared?: string
  /** What it takes; it is not accepted without those that are not optional. Of those with one `lugar`, one is enough. */
  documents?: (DocumentType & {
    lugar?: string
    opcional?: boolean
    /** Of this one there may be so many. */
    ate?: number
    se?: (valor: (codigo: string) => string) => boolean
  })[]
  /**
   * What people call its metadata, in the order in which summary and detail show them. Things of which there may be several
   * stand among them, declared by `rows`, under any name.
   */
  data?: Record<string, string | Rows>
  /** The code of what tells several of this kind apart in a list: a name, a place. */
  about?: string | string[]
  /** A detail of its own, in place of the one that all requests share: an address to which the code is added. */
  detail?: string
  /** Stands in no list of services: it begins where another kind does, which is listed for both. */
  unlisted?: boolean
  /** It is neither deleted nor given up where all others are: its own detail leads to the way that ends it. */
  endsByItself?: boolean
  /** Who gives it up says why. */
  asksReason?: boolean
}

/** The kinds of request by the template code that names them everywhere. */
export type RequestKinds = Record<string, RequestKind>

/**
 * Each area declares its kinds in a file of this name, beside its contract. Together they weigh more than a list that names
 * a few of them, and they grow with the app: each file loads with the first request of its kinds that shows.
 */
const known = shallowReactive(new Map<string, RequestKind | null>())

/** Brings a kind. `null` is none that the app knows, or can get: a request shows, and opens, without it too. */
export async function loadKind(code: string) {
  const load = files.find(([codes]) => codes.includes(code))?.[1]
  if (!known.get(code)) known.set(code, (await load?.().catch(() => undefined))?.default[code] ?? null)
  return known.get(code) ?? null
}

/** A kind for what shows it, and changes once it is there: until then it is `undefined`. */
export function kindOf(code: string) {
  if (code && !known.has(code)) void loadKind(code)
  return known.get(code)
}
