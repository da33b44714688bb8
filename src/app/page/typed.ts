import { reactive, watch } from 'vue'
import { keep } from '../../device/storage.ts'
import { client } from '../client.ts'
import { unsavedKey } from '../filing/unsaved-texts.ts'

/**
 * The fields of a form that is no request. What is typed waits on this device, under the link it was typed for, until `sent`
 * says that the server has it. Whoever signs out before that is asked, in whichever tab.
 */
export function useTyped<T extends object>(form: string, start: T) {
  const key = unsavedKey(`${client.UserGrMatricula}.${form}`)
  const untouched = JSON.stringify(start)
  const typed = reactive({ ...start, ...JSON.parse(localStorage.getItem(key) ?? '{}').typed }) as T
  const stop = watch(
    typed,
    // Whoever has left meanwhile leaves nothing behind.
    () => client.UserCPF && keep(key, JSON.stringify(typed) === untouched ? '' : JSON.stringify({ typed })),
    { flush: 'sync' },
  )
  return {
    typed,
    sent() {
      stop()
      localStorage.removeItem(key)
    },
  }
}
