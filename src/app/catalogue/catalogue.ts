import type { FunctionalComponent } from 'vue'
import { matches } from '../../kit/search.ts'

/**
 * What people can open by name. The menu, the search, the self-services and the home's shortcuts all read this one
 * catalogue, and each area adds the screens that it has built, in a file of its own:
 *
 * ```ts
 * // src/areas/vacation/catalogue.ts
 * import { Sun } from '@lucide/vue'
 * import type { Entry } from './catalogue.ts'
 *
 * export default [
 *   { screen: 'FeriasServidor', label: 'Férias', group: 'Férias e afastamentos', icon: Sun, kinds: ['servidor'],
 *     words: 'descanso programar parcelas', home: 2 },
 * ] satisfies Entry[]
 * ```
 *
 * The file holds nothing but data (it loads when the menu first opens, and the server reads it too). Only screens that
 * open without inputs belong here.
 */
export interface Entry {
  /** The screen's name, which is the last part of its address. */
  screen: string
  label: string
  group: Group
  /** From `@lucide/vue`, which both app and server can read. */
  icon: FunctionalComponent
  /** For whom it is; everybody when left out. */
  kinds?: Kind[]
  /** Shows only to those whom the server lets in. The server may close any other entry too. */
  restricted?: boolean
  /** Further words by which people look for it. */
  words?: string
  /** Its place among the shortcuts of a home that nobody has arranged yet. */
  home?: number
}

/** In the order in which the menu shows them. */
export const groups = [
  'Financeiro',
  'Férias e afastamentos',
  'Frequência',
  'Saúde',
  'Auxílios e benefícios',
  'Dados e documentos',
  'Aposentadoria e previdência',
  'Carreira',
  'Minha equipe',
  'Ingresso',
  'Aplicativo',
] as const
export type Group = (typeof groups)[number]

/** What most people come for stands first in its group. */
export const byRank = (a: Entry, b: Entry) => (a.home ?? 99) - (b.home ?? 99)

/** The kinds of user, by the link in use. */
export type Kind = 'servidor' | 'aposentado' | 'pensionista' | 'estagiario' | 'exServidor' | 'externo'

/** The entries that have all words of the query; those that have them in their label come first. */
export function searchEntries(entries: Entry[], query: string) {
  if (!query.trim()) return []
  const byLabel = (entry: Entry) => Number(!matches(entry.label, query))
  return entries
    .filter(({ label, group, words = '' }) => matches(`${label} ${group} ${words}`, query))
    .sort((a, b) => byLabel(a) - byLabel(b))
}
