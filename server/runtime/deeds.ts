import { AsyncLocalStorage } from 'node:async_hooks'
import { createHash } from 'node:crypto'
import { now } from './clock.ts'
import { atStart, hearWrites } from './store.ts'

/** What somebody did by one call. */
interface Deed {
  cpf: string
  /** The random name that the app gave the call. */
  name: string
  /** What answers it, and the whole content. */
  does: unknown
  content: string
  answer: Promise<unknown>
  /** What it has written. */
  rows: Set<string>
  at: number
}
const deeds = new Set<Deed>()
const underWay = new AsyncLocalStorage<Deed>()
/** On another day the same is a new deed: somebody comes to work, or leaves. */
const KEPT_MS = 12 * 60 * 60_000

// A fresh start knows nothing of what was done before.
atStart(() => deeds.clear())
// What another deed has changed since doesn't stand any more: whoever asks for it again means it.
hearWrites(row => {
  const own = underWay.getStore()
  if (!own) return
  own.rows.add(row)
  for (const deed of deeds) if (deed !== own && deed.rows.has(row)) deeds.delete(deed)
})

const hashOf = (content: unknown) => createHash('sha256').update(JSON.stringify(content)).digest('base64url')

/**
 * Does what a call asks for. `names` are those of this person's calls whose answers never reached the app, and last its
 * own: where one of them asked for the very same, that is given its answer once more, and nothing happens twice.
 */
export async function once<T>(
  cpf: string,
  names: string[],
  does: unknown,
  said: unknown,
  run: () => Promise<T>,
): Promise<T> {
  const name = names.at(-1) ?? ''
  const content = name && hashOf(said)
  const at = now().getTime()
  for (const old of deeds) if (Math.abs(at - old.at) > KEPT_MS) deeds.delete(old)
  const before = [...deeds].find(
    deed => deed.cpf === cpf && names.includes(deed.name) && deed.does === does && deed.content === content,
  )
  if (before) {
    // The app forgets this name as soon as it has the answer; the former one counts no more.
    before.name = name
    const answer = await before.answer.catch(() => undefined)
    if (answer) return answer as T
  }

  const deed: Deed = { cpf, name, does, content, answer: Promise.resolve(), rows: new Set(), at }
  if (name) deeds.add(deed)
  const running = underWay.run(deed, run)
  deed.answer = running
  try {
    return await running
  } catch (fault) {
    deeds.delete(deed)
    throw fault
  } finally {
    // A call that only reads is answered anew.
    if (!deed.rows.size) deeds.delete(deed)
  }
}
