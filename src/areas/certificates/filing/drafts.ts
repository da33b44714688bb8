import { promiseTimeout } from '@vueuse/core'
import { uniqueText } from '../../../device/unique.ts'
import { LocalAtestadoOCR } from '../../../records/local/certificates.ts'

// New certificates that were begun and not sent yet. Each tab works on one that no other tab has: the photo that was taken in
// one never goes out with the dates that were typed in the other.

let meu = ''
let largar = () => {}
let largado: Promise<unknown> = Promise.resolve()

/** Has a draft for this tab until it lets go of it, or is closed. */
async function pegar(Rascunho: string) {
  await largado
  // Where the browser can't tell, there is one tab.
  const isFree = !navigator.locks || (await lock(`atestado ${Rascunho}`))
  if (isFree) meu = Rascunho
  return isFree
}
const lock = (name: string) =>
  new Promise<boolean>((resolve, reject) => {
    const hold = (got: Lock | null) => {
      resolve(Boolean(got))
      return (
        got &&
        new Promise<void>(release => {
          largar = release
        })
      )
    }
    largado = navigator.locks.request(name, { ifAvailable: true }, hold).catch(reject)
  })
/** After a reload the page before may take a moment to let go. */
async function pegarDeVolta(Rascunho: string) {
  for (let tries = 0; tries < 10; tries++) {
    if (await pegar(Rascunho)) return true
    await promiseTimeout(100)
  }
  return false
}

export function largarRascunho() {
  largar()
  meu = ''
}
export async function novoRascunho() {
  largarRascunho()
  await pegar(uniqueText())
  return meu
}
/**
 * The draft that this tab goes on with: its own, else the newest that was left under the link, else a new one. `retomado`
 * tells that it was not in hand: what it says may have been sent meanwhile.
 */
export async function tomarRascunho(GrMatricula: string, own: string) {
  if (own && own === meu) return { Rascunho: own, retomado: false }
  largarRascunho()
  if (own && (await pegarDeVolta(own))) return { Rascunho: own, retomado: true }
  const left = await LocalAtestadoOCR.query({ where: { AtestadoId: 0, GrMatricula }, order: ['-Id'] })
  for (const { Rascunho } of left) if (await pegar(Rascunho)) return { Rascunho, retomado: true }
  return { Rascunho: await novoRascunho(), retomado: false }
}
