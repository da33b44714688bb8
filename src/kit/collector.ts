import {
  computed,
  type InjectionKey,
  inject,
  onScopeDispose,
  provide,
  shallowReactive,
  watchEffect,
} from 'vue'

/** What the parts of a frame tell it, however deep they stand in it: a document that lacks, a date that can't be. */
/* @__NO_SIDE_EFFECTS__ */
export function collector<What = true>() {
  const KEY: InjectionKey<Map<symbol, What>> = Symbol()
  return {
    /** For the frame: what its parts tell, if any does. */
    useCollected() {
      const parts = shallowReactive(new Map<symbol, What>())
      provide(KEY, parts)
      return computed(() => (parts.size ? [...parts.values()] : undefined))
    },
    /** For a part: tells the frame around it, if there is one, as long as there is something to tell. */
    useContribution(what: () => What | false | '' | null | undefined) {
      const parts = inject(KEY, undefined)
      if (!parts) return
      const part = Symbol()
      watchEffect(() => {
        const now = what()
        if (now) parts.set(part, now)
        else parts.delete(part)
      })
      onScopeDispose(() => parts.delete(part))
    },
  }
}

/** A field holds what it doesn't take, such as a date outside its limits: no form goes on like that. */
export const impossible = collector()
