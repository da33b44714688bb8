import { shallowRef } from 'vue'
import type { Fault } from '../../runtime/faults.ts'
import { openPath } from '../../runtime/navigation.ts'

/** What the error screen tells of. */
export const failure = shallowRef<Fault>()

export function showFailure(fault: Error) {
  failure.value = fault as Fault
  return openPath('/mirtal/PaginaErro', { transition: 'Fade' })
}
