import { shallowRef } from 'vue'
import type { ErrorKind } from './application.ts'
import { showMessage } from './feedback.ts'

/** Something that stopped an action: a call that did not come back with outputs, or a rule that forbids going on. */
export class Fault extends Error {
  /** The number under which the server has noted it, where it says one. */
  readonly ticket: string
  constructor(message: string, name = 'Fault', ticket = '') {
    super(message)
    this.name = name
    this.ticket = ticket
  }
}

/** Ends an action whose screen has gone, or which another one has taken over. Nobody needs to hear of it. */
export const GONE = 'Gone'

/** The server wants a screen of its own for what happened. */
export const ERROR_PAGE = 'ErrorPage'

/** The whole page is unusable: the error page shows in place of the screen. */
export const fatal = shallowRef<ErrorKind>()

const noNetwork = () => showMessage('Seu dispositivo está sem conexão de internet', 'Warning')
/** A part of the app that loads when it is needed didn't come: no network, or a newer version took its place. */
const missesFile = (fault: Error) => /dynamically imported|importing a module|preload/i.test(fault.message)
const loadAgain = () => (navigator.onLine ? reloadOnce('file', 'defaultMessage') : noNetwork())

const treatments = new Map<string, (fault: Error) => unknown>([
  [GONE, () => {}],
  ['Offline', noNetwork],
  ['IncompatibleProducer', () => reloadOnce('version', 'incompatibleProducer')],
])

/** Gives faults of one name a treatment in place of the message. */
export const treat = (name: string, treatment: (fault: Error) => unknown) => treatments.set(name, treatment)

/** Every fault that no action mends ends here: one line in the trace, then its treatment or an Error message. */
export function report(thrown: unknown, flow = 'Common') {
  const fault = thrown instanceof Error ? thrown : new Fault(String(thrown))
  if (fault.name !== GONE) console.error(`${flow}: ${fault.message} (${fault.name})`)
  const treatment = missesFile(fault) ? loadAgain : treatments.get(fault.name)
  return treatment ? treatment(fault) : showMessage(fault.message, 'Error')
}

/** A page built for an older server mends itself by loading again, but never in a circle. */
export async function reloadOnce(reason: string, otherwise: ErrorKind) {
  const key = `mirtal.reloaded.${reason}`
  if (sessionStorage.getItem(key)) {
    sessionStorage.removeItem(key)
    fatal.value = otherwise
    return
  }
  sessionStorage.setItem(key, 'yes')
  await reloadFresh()
}
export const reloadHelped = (reason: string) => sessionStorage.removeItem(`mirtal.reloaded.${reason}`)

/** Loads the app again from the server instead of from the copy on the device, if there is a network. */
export async function reloadFresh() {
  if (navigator.onLine)
    for (const worker of (await navigator.serviceWorker?.getRegistrations()) ?? []) await worker.unregister()
  location.reload()
}
