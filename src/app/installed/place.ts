import { useEventListener } from '@vueuse/core'
import { keep } from '../../device/storage.ts'
import { passAt, position, router, way } from '../../runtime/navigation.ts'
import { client } from '../client.ts'
import { PLACE } from '../session/forget.ts'
import { WAITING } from '../session/interrupted.ts'
import { UPDATE } from './contract.ts'

/**
 * A phone that needs room, as cheap ones do for their camera, ends the app behind it. Where the person was, with what the
 * page had in hand, is there when the app starts again soon after. What they typed waits on the device anyway.
 */
interface Place {
  cpf: string
  /** The screens that led here, and this one. */
  addresses: string[]
  waiting: Record<string, string>
  at: number
}
/** Whoever comes later begins anew. */
const LONGEST = 60 * 60_000
/** As many as Back may want; a phone refuses hundreds at once. */
const MOST = 20

function note() {
  // Whoever updates the app goes on where they were before it was too old.
  if (!client.TokenJWT || location.pathname === UPDATE) return
  const passed = way().slice(0, position()).filter(Boolean)
  const place: Place = {
    cpf: client.UserCPF,
    addresses: [...passed, location.pathname + location.search].slice(-MOST),
    waiting: Object.fromEntries(Object.entries(sessionStorage).filter(([name]) => WAITING.test(name))),
    at: Date.now(),
  }
  keep(PLACE, JSON.stringify(place))
}

/** Keeps it up to date: nobody tells an app that it ends. */
export function keepPlace() {
  let waits = 0
  const soon = () => {
    clearTimeout(waits)
    waits = window.setTimeout(note, 300)
  }
  useEventListener(document, ['input', 'change', 'click'], soon, { capture: true })
  useEventListener(document, 'visibilitychange', () => document.hidden && note())
  // The place that was just taken up isn't noted by itself: a screen that ends the app must not do so for ever.
  router.afterEach((_to, from) => {
    if (from.matched.length) soon()
  })
}

/** Leads there, with the way back, if the app starts by itself and not at an address. */
export function takeUpPlace() {
  const { cpf, addresses, waiting, at }: Partial<Place> = JSON.parse(localStorage.getItem(PLACE) ?? '{}')
  localStorage.removeItem(PLACE)
  const { history } = router.options
  const isTheirs = client.TokenJWT && cpf === client.UserCPF
  if (!isTheirs || history.location !== '/' || !at || Date.now() - at > LONGEST) return
  Object.assign(sessionStorage, waiting)
  for (const [index, address] of addresses!.entries()) {
    history[index ? 'push' : 'replace'](address)
    passAt(address)
  }
}
