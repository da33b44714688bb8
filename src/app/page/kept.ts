import { reactive, watch } from 'vue'

/** What a screen shows of itself (its month, tab or filter): Back and a reload find it again, and no address tells it. */
export function useKept<T extends object>(start: T) {
  const kept = reactive({ ...start, ...history.state?.kept }) as T
  watch(kept, now => history.replaceState({ ...history.state, kept: JSON.parse(JSON.stringify(now)) }, ''))
  return kept
}
