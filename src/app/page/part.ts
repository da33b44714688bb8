import { computed } from 'vue'
import type { DataAction } from '../../runtime/server.ts'

/**
 * One load for a screen and for the part of it that changes with a month or a day. While another one is on its way the screen
 * stays, so that the person can go on to the next; the part shows its skeleton, or why nothing came.
 */
export function usePart(load: Omit<DataAction<never>, 'outputs'>, awaitsAnother: () => boolean) {
  const changes = computed(() => load.fetched && awaitsAnother())
  return {
    changes,
    screen: computed(() => ({ ...load, error: changes.value ? '' : load.error })),
    part: computed(() => ({ ...load, fetched: !changes.value, error: changes.value ? load.error : '' })),
  }
}
