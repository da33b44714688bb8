import { nextTick, shallowRef, watch } from 'vue'
import { online } from '../device/network.ts'
import type { ErrorKind } from './application.ts'
import { isNews, isSuccessNew, type MessageType, NO_NETWORK, noNetwork, showMessage } from './feedback.ts'

/**
 * Something that stopped an action: a call that did not come back with outputs, or a rule that forbids going on. It alone has
 * a text for people; what a browser or a library throws is for the trace.
 */
export class Fault extends Error {
  /** The number under which the server has noted it, where it says one. */
  declare readonly ticket: string
  constructor(message: string, name = 'Fault', ticket = '') {
    super(message)
    this.name = name
    this.ticket = ticket
  }
}

/** What people read of a fault. */
export const wordsOf = (fault: unknown) =>
  fault instanceof Fault ? fault.message : 'Algo deu errado no aplicativo. Tente novamente.'

/** Ends an action whose screen has gone, or which another one has taken over. Nobody needs to hear of it. */
export const GONE = 'Gone'

/** The server was not reached, or did not answer. */
export const UNANSWERED = 'Unanswered'

/** The session has ended: whoever had one signs in again. */
export const NOT_REGISTERED = 'NotRegistered'

/** The server has a newer version than the page. */
export const INCOMPATIBLE = 'IncompatibleProducer'

/** The server wants a screen of its own for what happened. */
export const ERROR_PAGE = 'ErrorPage'

/** In place of a text the server lists the fields that it refused, each with a reason, as JSON. */
export const FIELDS = 'Fields'
export const listsFields = (words: string) => /^\s*\[\s*\{[^}]*"fieldName"/.test(words)

/** The whole page is unusable: the error page shows in place of the screen. */
export const fatal = shallowRef<ErrorKind>()
watch(online, now => now && fatal.value === 'appOffline' && reloadFresh())

/** This version of the app: the name of its first script, which every version changes. */
const BUILD = new URL(import.meta.url).pathname

/** A part of the app that loads when it is needed didn't come. */
export const missesFile = (fault: Error) =>
  /dynamically imported|importing a module|preload/i.test(fault.message)
/** The page that the server has by now; an empty text where the network fails, or never answers. */
const newestPage = () =>
  Promise.race([
    fetch('/', { cache: 'no-store' }).then(
      reply => reply.text(),
      () => '',
    ),
    new Promise<string>(resolve => setTimeout(resolve, 10_000, '')),
  ])
/** A Wi-Fi that wants a sign-in answers with a page of its own, which tells of no version. */
const isOther = (page: string) => page.includes('"/assets/start') && !page.includes(BUILD)
/** Whether the server has no newer version than the page, as far as is known. */
export const isNewest = async () => !isOther(await newestPage())
/** Who was on their way to a screen is told twice that it misses a file, and only once which one it is. */
let wanted: string | undefined
/** Where a newer version has taken its place, that one opens; a network that fails must cost nobody their work. */
export async function openNewer(address?: string) {
  if (!navigator.onLine) return noNetwork()
  wanted = address ?? wanted
  if (!(await isNewest())) return reloadOnce('defaultMessage')
  wanted = undefined
  showMessage('Esta parte do aplicativo não carregou. Confira sua conexão e tente novamente.', 'Warning')
}

const noSpace = () =>
  showMessage(
    'Este dispositivo está sem espaço para guardar os seus dados. Apague algo que não usa.',
    'Warning',
  )

const treatments = new Map<string, (fault: Error) => unknown>([
  [GONE, () => {}],
  ['QuotaExceededError', noSpace],
  [INCOMPATIBLE, () => reloadOnce('incompatibleProducer')],
])

/** Gives faults of one name a treatment in place of the message. */
export const treat = (name: string, treatment: (fault: Error) => unknown) => treatments.set(name, treatment)

let openFlow = () => 'Common'
/** Tells the trace how to find the flow of the screen that is open. */
export const traceFlow = (flow: () => string | undefined) => {
  openFlow = () => flow() ?? 'Common'
}

const loads = new WeakSet<object>()
/** Marks the fault of a load, for `tellOfLoad`. */
export const isLoad = (fault: object) => loads.add(fault)
/** Why a load brought nothing is told by its panel; where none shows, by the bar. */
export async function tellOfLoad(words: string, type: MessageType) {
  await nextTick()
  const panels = [...document.querySelectorAll('main [role=alert]:not(.feedback)')]
  if (!panels.some(({ textContent }) => textContent!.includes(words))) showMessage(words, type)
}

/** Every fault that no action mends ends here: one line in the trace, then its treatment or a message. */
export function report(thrown: unknown) {
  const fault = thrown instanceof Error ? thrown : new Error(String(thrown))
  if (fault.name !== GONE) console.error(`${openFlow()}: ${fault.message} (${fault.name})`)
  const treatment = missesFile(fault)
    ? () => openNewer()
    : treatments.get(listsFields(fault.message) ? FIELDS : fault.name)
  if (treatment) return treatment(fault)
  // What the person has just done must not read as if it had failed, because its screen isn't renewed.
  if (loads.has(fault) && isSuccessNew()) return
  const tell = loads.has(fault) ? tellOfLoad : showMessage
  const words = wordsOf(fault)
  if (fault.name !== UNANSWERED) return tell(words, 'Error')
  // What the person did themselves has come to nothing; a load may not even be missed.
  if (isNews(words)) return tell(words, words === NO_NETWORK || loads.has(fault) ? 'Warning' : 'Error')
}

let reloads = false
/** A page built for an older server mends itself by loading again. A version that this brings back is not given up twice. */
async function reloadOnce(otherwise: ErrorKind) {
  if (reloads) return
  const key = `mirtal.recarregada.${BUILD}`
  if (sessionStorage.getItem(key)) {
    fatal.value = otherwise
    return
  }
  const page = await newestPage()
  if (reloads) return
  if (!page) {
    wanted = undefined
    return showMessage('O Mirtal tem uma versão nova. Confira sua conexão e tente novamente.', 'Warning')
  }
  reloads = true
  sessionStorage.setItem(key, 'sim')
  await reloadWith(page)
}

/** Loads the app again, in the server's version if there is a network. */
export const reloadFresh = async () => reloadWith(await newestPage())

async function reloadWith(page: string) {
  // By this the worker knows of the newer version. The copy on the device stays until that one is whole: the network may fail.
  if (isOther(page)) await globalThis.caches?.open('mais-nova').catch(console.info)
  if (wanted) location.assign(wanted)
  else location.reload()
}
