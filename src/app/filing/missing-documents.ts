import { computed, type InjectionKey, inject, onScopeDispose, provide, reactive, watchEffect } from 'vue'

const EMPTY: InjectionKey<Set<symbol>> = Symbol()

/** For the frame of a step: whether some place in it still waits for its document. */
export function useDocumentPlaces() {
  const empty = reactive(new Set<symbol>())
  provide(EMPTY, empty)
  return computed(() => empty.size > 0)
}

/** For a place: tells the frame around it, if there is one, as long as it waits. */
export function usePlace(waits: () => boolean) {
  const empty = inject(EMPTY, undefined)
  const place = Symbol()
  watchEffect(() => void (waits() ? empty?.add(place) : empty?.delete(place)))
  onScopeDispose(() => empty?.delete(place))
}
