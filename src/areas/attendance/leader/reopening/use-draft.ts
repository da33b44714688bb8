import { useIntervalFn } from '@vueuse/core'

const EVERY = 10_000

/**
 * Saves a text as a draft every 10 seconds while it changes, one save at a time. `stop` ends that and waits for the save that
 * is running, so that none arrives after what follows.
 */
export function useRascunho(text: () => string, save: (text: string) => Promise<unknown>) {
  let saved = ''
  let saving = Promise.resolve()
  const SalvarRascunho = () => {
    saving = saving
      .catch(() => {})
      .then(async () => {
        const now = text()
        if (now === saved) return
        await save(now)
        saved = now
      })
    return saving
  }
  // What could not be saved is tried again next time, and the tab still has it.
  const timer = useIntervalFn(() => SalvarRascunho().catch(() => {}), EVERY, { immediate: false })
  return {
    SalvarRascunho,
    SetInterval(MotivoOriginal: string) {
      saved = MotivoOriginal
      timer.resume()
    },
    resume: timer.resume,
    async stop() {
      timer.pause()
      await saving.catch(() => {})
    },
  }
}
