import { type Inputs, type Operation, type Outputs, REFUSED } from '../../runtime/contract.ts'
import { UNANSWERED } from '../../runtime/faults.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { type Change, useServer } from '../../runtime/server.ts'

/**
 * A screen's way to call what must not happen twice. What was sent may have arrived although its answer got lost: whoever sends
 * the same again is told that it is done, where `arrived` finds it so and gives what the reply would have said. After a reload
 * nobody knows what was sent before; then it is the server that refuses it for being there.
 */
export function useOnce() {
  const call = useServer()
  let lost = ''
  return async <O extends Operation>(
    operation: O,
    inputs: Partial<Inputs<O>>,
    arrived: () => Promise<Partial<Outputs<O>> | false>,
    change: Change<O>,
  ): Promise<Outputs<O>> => {
    async function tell(found: Partial<Outputs<O>>) {
      const outputs = operation.outputs(found) as Outputs<O>
      if (change.done) showMessage(change.done, 'Success')
      await change.sent?.(outputs)
      return outputs
    }
    const said = operation.name + JSON.stringify(inputs)
    const found = lost === said && (await arrived())
    lost = ''
    if (found) return tell(found)
    try {
      return await call(operation, inputs, change)
    } catch (fault) {
      const { name } = fault as Error
      if (name === UNANSWERED) lost = said
      const found = name === REFUSED && (await arrived().catch(() => false as const))
      if (found) return tell(found)
      throw fault
    }
  }
}
