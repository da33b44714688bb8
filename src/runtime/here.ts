import { type Action, byApp, screen } from './contract.ts'
import { screenName } from './navigation.ts'
import type { Fields } from './record.ts'

/** A shared server action at the present screen's address, for what stands in many screens. */
export function here<In extends Fields, Out extends Fields>(action: Action<In, Out>) {
  const name = screenName()
  return name ? screen(name, {}).uses(action) : byApp(action)
}
