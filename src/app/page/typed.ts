import { reactive, watch } from 'vue'
import { keep } from '../../device/storage.ts'
import { client } from '../client.ts'
import { unsavedKey, unsavedTexts } from '../filing/drafts/unsaved-texts.ts'

/**
 * What is typed into a form that is no request. It waits on this device, under the link it was typed for. Whoever signs out
 * before it is sent is asked, in whichever tab.
 */
export function typedText(form: string) {
  const key = unsavedKey(`${client.UserGrMatricula}.${form}`)
  return {
    read: (): object | undefined => JSON.parse(localStorage.getItem(key) ?? '{}').typed,
    /** Whoever has left meanwhile leaves nothing behind. */
    keep: (typed: object) => client.UserCPF && keep(key, JSON.stringify({ typed })),
    drop: () => localStorage.removeItem(key),
  }
}

/** For whoever has deleted what all forms of a screen belong to. */
export function forgetTyped(screen: string) {
  for (const key of Object.keys(unsavedTexts())) if (key.includes(`.${screen}.`)) localStorage.removeItem(key)
}

/** The fields of such a form, until `sent` says that the server has them. */
export function useTyped<T extends object>(form: string, start: T) {
  const kept = typedText(form)
  const untouched = JSON.stringify(start)
  const typed = reactive({ ...start, ...kept.read() }) as T
  const stop = watch(typed, () => (JSON.stringify(typed) === untouched ? kept.drop() : kept.keep(typed)), {
    flush: 'sync',
  })
  return {
    typed,
    sent() {
      stop()
      kept.drop()
    },
  }
}
