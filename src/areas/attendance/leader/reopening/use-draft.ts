import { useIntervalFn } from '@vueuse/core'
import { Fault } from '../../../../runtime/faults.ts'

const EVERY = 10_000

/**
 * Saves a text as a draft every 10 seconds while it changes, one save at a time. `stop` ends that and waits for the save that
 * is running, so that none arrives after what follows.
 */
export function useRascunho(
  text: () => string,
  isStillSo: () => Promise<boolean>,
  save: (text: string) => Promise<unknown>,
) {
  let saved = ''
  /** What didn't go over another device's text: by itself it never does, unless the person writes on. */
  let held: string | undefined
  let saving = Promise.resolve()
  const SalvarRascunho = () => {
    saving = saving
      .catch(() => {})
      .then(async () => {
        const now = text()
        if (now === saved) return
        if (!(await isStillSo())) {
          held = now
          throw new Fault('Este rascunho mudou em outra tela ou dispositivo.')
        }
        await save(now)
        saved = now
      })
    return saving
  }
  // What could not be saved is tried again next time, and the tab still has it.
  const timer = useIntervalFn(() => text() !== held && SalvarRascunho().catch(() => {}), EVERY, {
    immediate: false,
  })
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
