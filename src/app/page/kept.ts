import { ref, watch } from 'vue'

/** What a person has set on a screen, such as an order: it is there again after Back and a reload. */
export function useKept<T>(name: string, start: T) {
  const value = ref<T>(history.state?.[name] ?? start)
  const keep = (now: unknown) => history.replaceState({ ...history.state, [name]: now }, '')
  watch(value, keep, { flush: 'sync' })
  return value
}
