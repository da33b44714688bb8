import { keep } from '../../device/storage.ts'
import { call } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { type AberturaRec, GetAberturas } from './contract.ts'
import type { Opening } from './opening.ts'

interface Memory {
  cpf: string
  /** Closed, and the server doesn't know it yet. */
  untold: AberturaRec[]
  /** Closed on this device alone. */
  here: string[]
  /** Put off, the longest ago first. */
  later: string[]
}
/** At once and on the device itself: whoever closes something and leaves, or has no network, doesn't see it again. */
const KEY = 'mirtal.aberturas'
function memory(): Memory {
  const none = { cpf: client.UserCPF, untold: [], here: [], later: [] }
  const stored = JSON.parse(localStorage.getItem(KEY) ?? '{}')
  return stored.cpf === client.UserCPF ? stored : none
}
const remember = (changes: Partial<Memory>) => keep(KEY, JSON.stringify({ ...memory(), ...changes }))

const isSame = (one: AberturaRec, other: AberturaRec) => one.Nome === other.Nome && one.Sobre === other.Sobre
const without = (told: AberturaRec[]) =>
  memory().untold.filter(closed => !told.some(other => isSame(closed, other)))

/** What the server has for the person, once it has heard what they closed. */
export async function askServer() {
  const { untold: Fechadas } = memory()
  const { Aberturas } = await call(GetAberturas, { Fechadas })
  remember({ untold: without(Fechadas) })
  // Something may have been closed while the answer was on its way.
  return Aberturas.filter(due => !memory().untold.some(closed => isSame(closed, due)))
}

export const isClosedHere = (name: string) => memory().here.includes(name)
/** How long ago something was put off, as its place in a row; whatever wasn't comes before. */
export const putOffAs = (name: string) => memory().later.indexOf(name)

export function putOff(name: string) {
  remember({ later: [...memory().later.filter(other => other !== name), name] })
}

/** Remembers that something was closed: on this device at once, on the server as soon as it can be told. */
export async function close(name: string, about = '', { local, onClose }: Partial<Opening> = {}) {
  const later = memory().later.filter(other => other !== name)
  if (local) return remember({ later, here: [...memory().here, name] })
  const closed = { Nome: name, Sobre: about }
  remember({ later, untold: [...without([closed]), closed] })
  try {
    if (!onClose) return void (await askServer())
    await onClose(about)
    remember({ untold: without([closed]) })
  } catch {
    // It hears of it the next time it is asked.
  }
}
