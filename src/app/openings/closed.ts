import { keep } from '../../device/storage.ts'
import { versionOf } from '../../runtime/version.ts'
import { client } from '../client.ts'
import { SINCE } from '../session/session.ts'
import { today } from '../text/formats.ts'
import type { Opening } from './opening.ts'

interface Memory {
  of: string
  /** What each was about when the person had seen it. */
  seen: Record<string, string>
  /** When each was looked for in vain. */
  none: Record<string, string>
  /** Put off, the longest ago first. */
  later: string[]
}
/**
 * What has opened on this device, and needn't again. It outlasts a sign-out, or whoever comes back each day would be asked the
 * same each day, also where several people take turns: so three letters, which many share, tell whose it is.
 */
const KEY = 'mirtal.aberturas'
/** Whoever is forgotten counts as new: as many as may take turns at one desk. */
const PEOPLE = 50
const sign = (text: string) => versionOf(text).slice(0, 3)
/** Whoever was here last comes first. */
const all = (): Memory[] => [JSON.parse(localStorage.getItem(KEY) ?? '[]')].flat()
function memory(): Memory {
  const of = sign(client.UserCPF)
  return { of, seen: {}, none: {}, later: [], ...all().find(other => other.of === of) }
}
function remember(changes: Partial<Memory>) {
  const own = { ...memory(), ...changes }
  const others = all().filter(({ of }) => of !== own.of)
  keep(KEY, JSON.stringify([own, ...others].slice(0, PEOPLE)))
}

/** Takes note of whoever has come, and tells whether they are here for the first time. */
export function meet() {
  const isKnown = all().some(({ of }) => of === sign(client.UserCPF))
  if (!isKnown) remember({})
  return !isKnown
}

/** The subject of what opens once after each sign-in. */
export const thisSignIn = () => localStorage.getItem(SINCE) ?? ''

export const isSeen = ({ name, about }: Opening) => Boolean(about) && memory().seen[name] === about!()
export function seen({ name, about }: Opening) {
  const { seen, later } = memory()
  remember({
    later: later.filter(other => other !== name),
    seen: about ? { ...seen, [name]: about() } : seen,
  })
}
/** It is remembered here at once, whatever becomes of the call. */
export async function close(opening: Opening) {
  seen(opening)
  await Promise.resolve(opening.onClose?.()).catch(console.info)
}

/** What the server has nothing of for somebody under a link is asked for again on the next day. */
const now = () => `${today()} ${sign(client.UserGrMatricula)}`
export const wasInVain = ({ name }: Opening) => memory().none[name] === now()
export const inVain = ({ name }: Opening) => remember({ none: { ...memory().none, [name]: now() } })
export const lookAgain = () => remember({ seen: {}, none: {} })

/** How long ago something was put off, as its place in a row; whatever wasn't comes before. */
export const putOffAs = ({ name }: Opening) => memory().later.indexOf(name)
export const putOff = ({ name }: Opening) =>
  remember({ later: [...memory().later.filter(other => other !== name), name] })
