import { type Inputs, type Operation, type Outputs, REFUSED } from '../../runtime/contract.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { type Change, useServer } from '../../runtime/server.ts'

/**
 * A screen's way to call what must not happen twice. What was sent may have arrived although its answer got lost: whoever sends
 * the same again is told that it is done, where `arrived` finds it so and gives what the reply would have said. So is whom the
 * server refuses because it is there.
 */
export function useOnce() {
  const call = useServer()
  return async <O extends Operation>(
    operation: O,
    inputs: Partial<Inputs<O>>,
    arrived: () => Promise<Partial<Outputs<O>> | false>,
    change: Change<O>,
  ): Promise<Outputs<O>> => {
    const look = async () => (await arrived()) || undefined
    try {
      return await call(operation, inputs, { ...change, arrived: look })
    } catch (fault) {
      const found = (fault as Error).name === REFUSED && (await look().catch(() => undefined))
      if (!found) throw fault
      const outputs = operation.outputs(found) as Outputs<O>
      if (change.done) showMessage(change.done, 'Success')
      await change.sent?.(outputs)
      return outputs
    }
  }
}
