import { visit } from '../../device/browser.ts'
import { isNative } from '../../device/native.ts'
import { LocalUrlLogout } from '../../records/local/app.ts'
import { byApp, type Screen } from '../../runtime/contract.ts'
import { openPath } from '../../runtime/navigation.ts'
import { callServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { DoLogout, GetUrlLogout } from './access.ts'
import { keepCertificates } from './certificates.ts'
import { forgetPerson } from './forget.ts'
import { interrupt } from './interrupted.ts'
import { clearTab, ENDED, HALF_OUT, LOGIN } from './session.ts'

const EndSession = byApp(DoLogout)

let leaving: Promise<unknown> | undefined
/**
 * Ends the session everywhere: on the server, on this device and at the identity platform. Some screens tell the server at
 * their own address.
 */
export function signOut(why = '', screen?: Screen) {
  leaving ??= leave(why, screen?.uses(DoLogout)).finally(() => {
    leaving = undefined
  })
  return leaving
}

const endNotices = async () => (await import('../../device/push.ts')).unregisterPhone()

async function leave(why: string, end = EndSession) {
  // The other tabs put away what they hold before this one forgets the person.
  if (why) localStorage.setItem(ENDED, why)
  else localStorage.removeItem(ENDED)
  // A phone may end the app before the identity platform has been told.
  if (isNative) localStorage.setItem(HALF_OUT, 'sim')
  // Nobody waits long to get out: without a network the device forgets the person all the same.
  const stop = new AbortController()
  setTimeout(() => stop.abort(), 5000)
  const [address] = await Promise.all([
    callServer(GetUrlLogout, {}, stop).catch(() => undefined),
    callServer(end, {}, stop).catch(() => undefined),
    isNative && endNotices().catch(fault => console.error(fault)),
  ])
  if (why) await keepCertificates(client.UserCPF).catch(fault => console.error(fault))
  if (why) interrupt(why)
  else clearTab()
  client.UrlRedirect = ''
  await forgetPerson().catch(fault => console.error(fault))
  if (!address) {
    localStorage.setItem(HALF_OUT, 'sim')
    return openPath(LOGIN, { transition: 'None', replace: true })
  }
  // On a phone the identity platform opens over the sign-in screen, or at once where the device can't keep its address.
  const isOut =
    !isNative ||
    (await LocalUrlLogout.insert({ URL: address.UrlLogout }).catch(() => visit(address.UrlLogout)))
  if (isOut) localStorage.removeItem(HALF_OUT)
  location.replace(isNative ? LOGIN : address.UrlLogout)
  // The page is on its way out: nobody goes on from here.
  await new Promise(() => {})
}
