import { reactive, watch } from 'vue'
import { keep } from '../../device/storage.ts'
import { client } from '../client.ts'
import { unsavedKey, unsavedTexts } from '../filing/drafts/unsaved-texts.ts'
import { putUnder, tellOfChange } from './put-over.ts'

/**
 * What is typed into a form that is no request. It waits on this device, under the link it was typed for. Whoever signs out
 * before it is sent is asked, in whichever tab.
 */
export function typedText(form: string) {
  const key = unsavedKey(`${client.UserGrMatricula}.${form}`)
  const kept = (): { typed?: object; over?: object } => JSON.parse(localStorage.getItem(key) ?? '{}')
  return {
    read: () => kept().typed,
    /** What the person had read when they typed it. */
    over: () => kept().over,
    /** Whoever has left meanwhile leaves nothing behind. */
    keep: (typed: object, over?: object) => client.UserCPF && keep(key, JSON.stringify({ typed, over })),
    drop: () => localStorage.removeItem(key),
  }
}

/** For whoever has deleted what all forms of a screen belong to. */
export function forgetTyped(screen: string) {
  for (const key of Object.keys(unsavedTexts())) if (key.includes(`.${screen}.`)) localStorage.removeItem(key)
}

/**
 * The fields of such a form, until `sent` says that the server has them. Where it began with what the server had, it asks
 * again before it saves, and goes on only if `isStillSo`.
 */
export function useTyped<T extends object>(form: string, start: T) {
  const kept = typedText(form)
  let read = copyOf(start)
  const typed = reactive({ ...start, ...kept.read() }) as T
  putUnder(typed, { ...read, ...kept.over() }, read)
  const stop = watch(
    typed,
    () => (JSON.stringify(typed) === JSON.stringify(read) ? kept.drop() : kept.keep(typed, read)),
    { flush: 'sync' },
  )
  return {
    typed,
    sent() {
      stop()
      kept.drop()
    },
    isStillSo(stored: T) {
      const before = read
      read = copyOf(stored)
      const isSeen = putUnder(typed, before, read)
      if (!isSeen) tellOfChange()
      return isSeen
    },
  }
}
const copyOf = <T>(value: T): T => JSON.parse(JSON.stringify(value))
