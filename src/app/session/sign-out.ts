import { platform } from '../../device/native.ts'
import { LocalUrlLogout } from '../../records/local/app.ts'
import { moduleAction } from '../../runtime/contract.ts'
import { openPath } from '../../runtime/navigation.ts'
import { call } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { DoLogout, GetUrlLogout } from './access.ts'
import { forgetPerson } from './forget.ts'
import { LOGIN } from './session.ts'

const { name, inputs, outputs, version } = DoLogout
const EndSession = moduleAction(name, inputs, outputs, version)

let leaving: Promise<unknown> | undefined
/** Ends the session everywhere: on the server, on this device and at the identity platform. */
export function signOut() {
  leaving ??= leave().finally(() => {
    leaving = undefined
  })
  return leaving
}

async function leave() {
  // Nobody waits long to get out: without a network the device forgets the person all the same.
  const stop = new AbortController()
  setTimeout(() => stop.abort(), 5000)
  const [address] = await Promise.all([
    call(GetUrlLogout, {}, stop).catch(() => undefined),
    call(EndSession, {}, stop).catch(() => undefined),
  ])
  await forgetPerson().catch(fault => console.error(fault))
  client.UrlRedirect = ''
  if (address && platform !== 'ios') {
    location.replace(address.UrlLogout)
    // The page is on its way out: nobody goes on from here.
    await new Promise(() => {})
  }
  // On iOS the identity platform opens over the sign-in screen.
  if (address) await LocalUrlLogout.insert({ URL: address.UrlLogout })
  await openPath(LOGIN, { transition: 'None', replace: true })
}
