import { reactive, watch } from 'vue'
import { keep } from '../../device/storage.ts'
import { client } from '../client.ts'
import { unsavedKey, unsavedTexts } from '../filing/drafts/unsaved-texts.ts'
import { type Again, conflictCheck } from './conflict-check.ts'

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
 * The fields of such a form, until `sent` says that the server has them. Where it begins with what the server has, `again`
 * reads that once more: it is saved only if it `isStillSo`. A screen that has yet to load that says so by `isLoaded`, and
 * hands it on by `take`.
 */
export function useTyped<T extends object>(
  form: string,
  start: T,
  again: Again<T> = async read => read,
  isLoaded = true,
) {
  const kept = typedText(form)
  const typed = reactive({ ...start, ...kept.read() }) as T
  const base = conflictCheck(typed, again, { ...start, ...kept.over() })
  const { read } = base
  if (isLoaded) base.take(start)
  const stop = watch(
    typed,
    () => (JSON.stringify(typed) === JSON.stringify(read.value) ? kept.drop() : kept.keep(typed, read.value)),
    { flush: 'sync' },
  )
  function forget() {
    stop()
    kept.drop()
  }
  return {
    ...base,
    typed,
    /** It was given up. */
    forget,
    /** What was typed on meanwhile still waits, for whoever opens the form next. */
    sent: () => (base.saved() ? forget() : kept.keep(typed, read.value)),
  }
}
