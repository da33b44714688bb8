import { whenever } from '@vueuse/core'
import type { Load } from './wizard.ts'

interface Step {
  load?: Load
  /** Whether the step has what its load brought: only then nothing of it comes over what is filled in. */
  readonly taken?: boolean
}
/** Fills in what the administration knows already: once, when both the request in hand and the step's own load are there. */
export const whenLoaded = (step: Step, load: Load, run: () => unknown) =>
  whenever(() => load.fetched && (!step.load || step.load.status === 'idle' || step.taken), run, {
    once: true,
    immediate: true,
  })
