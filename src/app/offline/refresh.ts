import { online } from '../../device/network.ts'
import { noNetwork } from '../../runtime/feedback.ts'

/** Runs a reload that the person asked for; without a network it says so and leaves everything as it is. */
export async function refreshOnline(reload: () => unknown) {
  if (online.value) await reload()
  else noNetwork()
}
