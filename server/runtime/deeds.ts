import { AsyncLocalStorage } from 'node:async_hooks'
import { createHash } from 'node:crypto'
import { now } from './clock.ts'
import { atStart, hearWrites } from './store.ts'

interface Asked {
  cpf: string
  /** The random names of this person's calls whose answers never reached the app, and last that of this one. */
  names: string[]
  /** What answers it, and the whole content. */
  does: unknown
  said: unknown
}
/** What somebody did by one call, or by one that was sent again. */
interface Deed extends Pick<Asked, 'cpf' | 'does'> {
  content: string
  /** The name under which it was asked for last. Once the app has the answer it forgets that one. */
  name: string
  former: string[]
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

/** Does what a call asks for. What the app sends once more, since it got no answer, is given the same one: nothing happens twice. */
export async function once<T>({ cpf, names, does, said }: Asked, run: () => Promise<T>): Promise<T> {
  const name = names.at(-1)
  if (!name) return run()
  const at = now().getTime()
  for (const old of deeds) if (Math.abs(at - old.at) > KEPT_MS) deeds.delete(old)
  const content = hashOf(said)
  const before = [...deeds].find(
    deed =>
      deed.cpf === cpf &&
      deed.does === does &&
      deed.content === content &&
      // The first call may also have been held up, and come after the second.
      (names.includes(deed.name) || deed.former.includes(name)),
  )
  if (before) {
    if (!before.former.includes(name)) {
      before.former.push(before.name)
      before.name = name
    }
    const answer = await before.answer.catch(() => undefined)
    if (answer) return answer as T
  }

  const deed: Deed = {
    cpf,
    does,
    content,
    name,
    former: names.slice(0, -1),
    answer: Promise.resolve(),
    rows: new Set(),
    at,
  }
  deeds.add(deed)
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
