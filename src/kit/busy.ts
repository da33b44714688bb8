import { ref } from 'vue'

export type Press = (event: MouseEvent) => unknown

/**
 * Runs what a press starts. When that is asynchronous, `busy` holds until it has ended, however it ends, and further
 * presses do nothing. Handlers are taken as a property (`onClick`), because an emitted event returns no promise.
 */
export function useBusy(handler: () => Press | Press[] | undefined) {
  const busy = ref(false)

  async function press(event: MouseEvent) {
    if (busy.value) return
    const started = [handler()].flat().map(run => run?.(event))
    if (!started.some(result => result instanceof Promise)) return
    busy.value = true
    try {
      await Promise.all(started)
    } finally {
      busy.value = false
    }
  }
  return { busy, press }
}
