import { platform } from '../../device/native.ts'
import { askForNotices, noticesAllowed, registerPhone } from '../../device/push.ts'
import { call } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { RegistrarAvisos } from './contract.ts'

/** The session for which this phone has been registered since the app started. */
let registered = ''
async function register() {
  const session = client.TokenJWT
  if (registered === session) return
  registered = session
  try {
    await call(RegistrarAvisos, { Token: await registerPhone(), Plataforma: platform })
  } catch (fault) {
    // The next home tries again; nobody has asked for it just now.
    console.error(fault)
    registered = ''
  }
}

/** Whether the person is to be asked. Where the phone allows notices already, they come from now on. */
export async function mayAskForNotices() {
  const allowed = await noticesAllowed()
  if (allowed === 'granted') void register()
  return allowed === 'prompt'
}
export async function turnOnNotices() {
  // An iPhone that does not reach its maker answers only once it does.
  if (await askForNotices()) void register()
}
