import { onScopeDispose, ref, watch } from 'vue'
import type { Inputs, Operation } from '../../runtime/contract.ts'
import { Fault, GONE, report } from '../../runtime/faults.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { call } from '../../runtime/server.ts'

const changes = ref(0)

/**
 * A screen's way to tell the server what the person has decided about their pay. It counts also when they leave meanwhile:
 * then they hear `done`, or why it failed, wherever they are. `sent` runs as soon as the server has it.
 */
export function useCommitting() {
  let gone = false
  onScopeDispose(() => {
    gone = true
  })
  return async <O extends Operation>(
    operation: O,
    inputs: Partial<Inputs<O>>,
    done: string,
    sent?: () => unknown,
  ) => {
    try {
      const outputs = await call(operation, inputs)
      await sent?.()
      if (!gone) return outputs
      showMessage(done, 'Success')
      throw new Fault('', GONE)
    } finally {
      changes.value++
    }
  }
}

/** Loads a screen anew that was opened while a decision was still on its way. */
export const afterDecision = (refresh: () => Promise<unknown>) =>
  watch(changes, () => void refresh().catch(report))
