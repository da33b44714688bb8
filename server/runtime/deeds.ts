import { AsyncLocalStorage } from 'node:async_hooks'
import { REFUSED } from '../../src/runtime/contract.ts'
import { collection, hearWrites, type Kept } from './store.ts'

/** What a call has changed. */
interface Deed {
  answer: object
  /** What it has written. */
  rows: string[]
  /** What it has added, for the `find` of this name. */
  added?: [name: string, ...which: (string | number)[]]
}
/** By the name of the call. The app may not have its answer, and the server may have started anew since. */
const deeds = collection<Deed>('feito')
const MOST = 500

const underWay = new AsyncLocalStorage<Pick<Deed, 'added'> & { rows: Set<string> }>()
hearWrites(row => underWay.getStore()?.rows.add(row))

const finds = new Map<string, (...which: never[]) => unknown>()
/**
 * For what would be there twice if it were done twice: whoever adds it says so, and `find` tells whether it still stands.
 *
 * ```ts
 * const added = adding('curriculo-item', entries.get)
 * added(cpf, entries.add(cpf, entry).id)
 * ```
 */
export function adding<Which extends (string | number)[]>(name: string, find: (...which: Which) => unknown) {
  finds.set(name, find)
  return (...which: Which) => {
    const deed = underWay.getStore()
    if (deed) deed.added = [name, ...which]
  }
}
function stands({ id, rows, added }: Kept<Deed>) {
  if (added) return finds.get(added[0])?.(...(added.slice(1) as never[]))
  return !deeds.all().some(later => later.id > id && later.rows.some(row => rows.includes(row)))
}

async function answerTo<T extends object>(name: string, run: () => Promise<T>) {
  const before = deeds.of(name).at(-1)
  if (before?.added && stands(before)) return before.answer as T
  const deed = { rows: new Set<string>() }
  try {
    const answer = await underWay.run(deed, run)
    if (deed.rows.size) deeds.delete(deeds.add(name, { ...deed, answer, rows: [...deed.rows] }).id - MOST)
    return answer
  } catch (fault) {
    // It may be refused just because it has been done.
    if ((fault as Error).name === REFUSED && before && stands(before)) return before.answer as T
    throw fault
  }
}

const running = new Map<string, Promise<unknown>>()
/**
 * Does what a call asks for. The app sends one that got no answer again under the same name. It is done anew, since the person
 * may have decided otherwise in between; only what it has added is not added again, and what has been done is not refused.
 */
export async function once<T extends object>(name: string, run: () => Promise<T>): Promise<T> {
  const earlier = running.get(name)?.catch(() => {})
  const answer = Promise.resolve(earlier).then(() => answerTo(name, run))
  running.set(name, answer)
  try {
    return await answer
  } finally {
    if (running.get(name) === answer) running.delete(name)
  }
}
