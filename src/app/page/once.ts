import type { Inputs, Operation, Outputs } from '../../runtime/contract.ts'
import { UNANSWERED } from '../../runtime/faults.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { type Change, useServer } from '../../runtime/server.ts'

/**
 * A screen's way to call what must not happen twice. What was sent may have arrived although its answer got lost: whoever sends
 * the same again is told that it is done, where `arrived` finds it so and gives what the reply would have said.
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
    const said = operation.name + JSON.stringify(inputs)
    const found = lost === said && (await arrived())
    lost = ''
    if (found) {
      const outputs = operation.outputs(found) as Outputs<O>
      if (change.done) showMessage(change.done, 'Success')
      await change.sent?.(outputs)
      return outputs
    }
    try {
      return await call(operation, inputs, change)
    } catch (fault) {
      if ((fault as Error).name === UNANSWERED) lost = said
      throw fault
    }
  }
}
