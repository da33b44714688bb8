import { reactive, watch } from 'vue'
import { keep } from '../../device/storage.ts'
import { client } from '../client.ts'

/**
 * The fields of a form that is no request. What is typed waits in this tab, under the link it was typed for, until `sent`
 * says that the server has it.
 */
export function useTyped<T extends object>(form: string, start: T) {
  const key = `mirtal.digitado.${client.UserGrMatricula}.${form}`
  const typed = reactive({ ...start, ...JSON.parse(sessionStorage.getItem(key) ?? '{}') }) as T
  const stop = watch(typed, () => keep(key, JSON.stringify(typed), sessionStorage), { flush: 'sync' })
  return {
    typed,
    sent() {
      stop()
      sessionStorage.removeItem(key)
    },
  }
}
