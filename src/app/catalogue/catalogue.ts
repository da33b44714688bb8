import {
  BriefcaseBusiness,
  CalendarClock,
  CalendarDays,
  CircleDollarSign,
  DoorOpen,
  FolderOpen,
  Gift,
  HeartPulse,
  Landmark,
  MessagesSquare,
  Network,
  Smartphone,
  UsersRound,
} from '@lucide/vue'
import type { FunctionalComponent } from 'vue'
import { begins, matches, plain } from '../../kit/search.ts'

/**
 * What people can open by name. The menu, the search, the self-services and the home's shortcuts all read this one
 * catalogue, and each area adds the screens that it has built, in a file of its own:
 *
 * ```ts
 * // src/areas/vacation/catalogue.ts
 * import { Sun } from '@lucide/vue'
 * import type { Entry } from '../../app/catalogue/catalogue.ts'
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
  'Dependentes',
  'Dados e documentos',
  'Aposentadoria e previdência',
  'Carreira',
  'Minha equipe',
  'Ingresso',
  'Solicitações e mensagens',
  'Aplicativo',
] as const
type Group = (typeof groups)[number]

export const groupIcons: Record<Group, FunctionalComponent> = {
  Financeiro: CircleDollarSign,
  'Férias e afastamentos': CalendarDays,
  Frequência: CalendarClock,
  Saúde: HeartPulse,
  'Auxílios e benefícios': Gift,
  Dependentes: UsersRound,
  'Dados e documentos': FolderOpen,
  'Aposentadoria e previdência': Landmark,
  Carreira: BriefcaseBusiness,
  'Minha equipe': Network,
  Ingresso: DoorOpen,
  'Solicitações e mensagens': MessagesSquare,
  Aplicativo: Smartphone,
}

/** What most people come for stands first in its group; the rest is found by its name. */
export const byRank = (a: Entry, b: Entry) =>
  (a.home ?? 99) - (b.home ?? 99) || a.label.localeCompare(b.label, 'pt-BR')

/** The kinds of user, by the link in use. */
export type Kind = 'servidor' | 'aposentado' | 'pensionista' | 'estagiario' | 'exServidor' | 'externo'

/** What a sentence has in any case. */
const SMALL_WORDS = /^(minhas?|meus|quero|preciso|como|onde|quando|para)$/i

type Searched = Pick<Entry, 'label' | 'words'> & { group: string }
/**
 * The entries that have all words of the query: first those whose label begins so, then those that have them in it. Within
 * other words they count only where no word begins so. Where no entry has all of them, as with "quebrei a perna", those
 * that have most of the longer ones.
 */
export function searchEntries<Found extends Searched>(entries: Found[], query: string) {
  if (!query.trim()) return []
  const textOf = ({ label, group, words = '' }: Searched) => `${label} ${group} ${words}`
  const byLabel = ({ label }: Searched) =>
    plain(label).startsWith(plain(query)) ? 0 : begins(label, query) ? 1 : 2
  const beginning = entries.filter(entry => begins(textOf(entry), query))
  const found = beginning.length ? beginning : entries.filter(entry => matches(textOf(entry), query))
  if (found.length) return found.sort((a, b) => byLabel(a) - byLabel(b))
  const told = query.split(/\s+/).filter(word => word.length > 3 && !SMALL_WORDS.test(word))
  const toldBy = (entry: Searched) => told.filter(word => begins(textOf(entry), word)).length
  return entries.filter(toldBy).sort((a, b) => toldBy(b) - toldBy(a))
}
