import { computed, type InjectionKey, inject, onScopeDispose, provide, reactive, watchEffect } from 'vue'

/** What the parts of a frame tell it, however deep they stand in it: a document that lacks, a date that can't be. */
/* @__NO_SIDE_EFFECTS__ */
export function told() {
  const KEY: InjectionKey<Set<symbol>> = Symbol()
  return {
    /** For the frame: whether some part of it tells this. */
    useTold() {
      const parts = reactive(new Set<symbol>())
      provide(KEY, parts)
      return computed(() => parts.size > 0)
    },
    /** For a part: tells the frame around it, if there is one, as long as it holds. */
    useTelling(holds: () => boolean) {
      const parts = inject(KEY, undefined)
      const part = Symbol()
      watchEffect(() => void (holds() ? parts?.add(part) : parts?.delete(part)))
      onScopeDispose(() => parts?.delete(part))
    },
  }
}

/** A field holds what it doesn't take, such as a date outside its limits: no form goes on like that. */
export const impossible = told()
