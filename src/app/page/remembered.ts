import { type Ref, ref, watch } from 'vue'

/**
 * What the person has set on this screen, such as a search, for when they come back to it. It stays with the screen's place in
 * the tab's history, and so out of the address.
 */
export function useRemembered<T>(name: string, start: T) {
  const value = ref(history.state?.[name] ?? start) as Ref<T>
  watch(
    value,
    now => history.replaceState({ ...history.state, [name]: JSON.parse(JSON.stringify(now)) }, ''),
    // Whoever sets something and goes on at once finds it, too.
    { deep: true, flush: 'sync' },
  )
  return value
}
