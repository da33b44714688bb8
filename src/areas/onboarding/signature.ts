import { askForCode, codeFrom } from '../../app/session/return-address.ts'
import { atServer } from '../../runtime/address.ts'

// The way to the service that takes signatures, and back from it. Signing in has a way of its own.

const SERVICE = 'assinatura'
const parametro = (nome: string, address = location.href) =>
  new URL(address, location.href).searchParams.get(nome) ?? ''

/** What the service has sent back while the app stayed open, until the term takes it. */
let trazido: { code: string; state: string } | undefined

/** The origin of our pages, to which the service returns; a phone's own are out of its reach. */
export const SetUrlRetorno = () => new URL(atServer('/'), location.href).origin

/** Leads to the service. A browser leaves the app; on a phone it stays open, and this ends when the person is back. */
export async function sairParaAssinar(url: string) {
  trazido = { code: await askForCode(SERVICE, url), state: parametro('state', url) }
}

/** Whether the person comes back without having signed. */
export const voltouSemAssinar = () =>
  trazido ? !trazido.code : Boolean(parametro('state')) && !parametro('code')

/** What the server has yet to hear: the network may be gone just then, and whoever has signed isn't asked to do so again. */
const KEY = 'mirtal.assinatura'
/** What they come back with: the address alone signs nothing. */
export function voltarDeAssinar(CodigoRequerimento: string) {
  const { code, state } = trazido ?? { code: codeFrom(SERVICE), state: parametro('state') }
  trazido = undefined
  if (code) sessionStorage.setItem(KEY, JSON.stringify({ CodigoRequerimento, code, state }))
}
export function assinaturaDe(CodigoRequerimento: string) {
  const guardada = JSON.parse(sessionStorage.getItem(KEY) ?? '{}')
  return guardada.CodigoRequerimento === CodigoRequerimento ? guardada : { code: '', state: '' }
}
export const esquecerAssinatura = () => sessionStorage.removeItem(KEY)
