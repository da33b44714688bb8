import { watch } from 'vue'
import { keep } from '../../device/storage.ts'
import { client, leaveTab } from '../client.ts'

/** All pages with a session hold this lock together, each for as long as it lives. */
const IN_USE = 'mirtal.sessao'
/**
 * When a page with a session went out of sight. A phone that needs room ends it there without a word, and the browser brings
 * it back with its session and all that was typed.
 */
const OUT_OF_SIGHT = 'mirtal.fora-de-vista'
/** For so long a browser keeps what somebody left without signing out. */
export const LONGEST = 12 * 60 * 60_000
/** Pages that load again, or that a browser brings back together, tell of their session in this time. */
const PATIENCE = 3000

const request = (options: LockOptions, run: (lock: Lock | null) => Promise<unknown> | undefined) =>
  navigator.locks?.request(IN_USE, options, run).catch(fault => console.error(fault))

let release = () => {}
const hold = () =>
  request({ mode: 'shared' }, () =>
    client.TokenJWT
      ? new Promise<void>(resolve => {
          release = resolve
        })
      : undefined,
  )

async function forgetWhoLeft() {
  const mayComeBack = Date.now() - Number(localStorage.getItem(OUT_OF_SIGHT)) < LONGEST
  if (client.TokenJWT || mayComeBack) return
  await (await import('./certificates.ts')).forgetCertificates()
  if (!client.UserCPF) return
  const { forgetPerson } = await import('./forget.ts')
  await request({ ifAvailable: true }, lock => (lock && !client.TokenJWT ? forgetPerson() : undefined))
}

/** What a browser keeps of a person goes when no tab has their session any more, also where they only closed the window. */
export function watchTabs() {
  watch(
    () => Boolean(client.TokenJWT),
    hasToken => (hasToken ? hold() : release()),
    { immediate: true },
  )
  // A tab without a session began with what the others knew.
  watch(
    () => client.UserCPF,
    cpf => cpf || client.TokenJWT || leaveTab(),
    { immediate: true },
  )
  let leaves = false
  addEventListener('pagehide', () => {
    leaves = true
    // A page that holds it can't sleep until the person comes back to it.
    release()
    if (client.TokenJWT) localStorage.removeItem(OUT_OF_SIGHT)
  })
  addEventListener('pageshow', ({ persisted }) => {
    leaves = false
    if (persisted && client.TokenJWT) hold()
  })
  document.addEventListener('visibilitychange', () => {
    if (document.hidden && !leaves && client.TokenJWT) keep(OUT_OF_SIGHT, String(Date.now()))
  })
  setTimeout(() => forgetWhoLeft().catch(fault => console.error(fault)), PATIENCE)
}
