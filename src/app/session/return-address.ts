import { visit } from '../../device/browser.ts'

/**
 * Outside services send people back to an address of ours with a code, and with the state that we sent along. Only the
 * service that was asked, in this tab, may answer, and only once.
 */
const KEY = 'mirtal.estado.'
const parameters = (address: string) => new URL(address, location.href).searchParams

/** The code that a service sent with an address; empty when the address answers nothing that we asked of it. */
export function codeFrom(service: string, address = location.href) {
  const key = KEY + parameters(address).get('state')
  if (sessionStorage.getItem(key) !== service) return ''
  sessionStorage.removeItem(key)
  return parameters(address).get('code') ?? ''
}

/** Sends the person to a service. The code comes now where the app stays open, else to the page at the return address. */
export async function askForCode(service: string, url: string) {
  sessionStorage.setItem(KEY + parameters(url).get('state'), service)
  const answer = await visit(url)
  return answer && codeFrom(service, answer)
}
