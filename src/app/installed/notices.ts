import { platform } from '../../device/native.ts'
import { askForNotices, noticesAllowed, registerPhone } from '../../device/push.ts'
import { callServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { RegistrarAvisos } from './contract.ts'

/** For which session, and under which name of this phone, the server sends notices. */
let told = ''
let telling: Promise<unknown> = Promise.resolve()
async function tell(Token: string) {
  const { TokenJWT } = client
  const own = `${TokenJWT} ${Token}`
  if (!TokenJWT || told === own) return
  await callServer(RegistrarAvisos, { Token, Plataforma: platform })
  told = own
}
/** The next home tries again what fails: nobody has asked for it just now. */
const register = () =>
  registerPhone(name => {
    // One after the other: the last name counts.
    telling = telling.then(() => tell(name)).catch(console.error)
  }).catch(console.error)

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
