import { online } from '../../device/network.ts'
import { tellOfLoad } from '../../runtime/faults.ts'
import { NO_NETWORK } from '../../runtime/feedback.ts'

/** Runs a reload that the person asked for; without a network it says so and leaves everything as it is. */
export async function refreshOnline(reload: () => unknown) {
  if (online.value) await reload()
  else await tellOfLoad(NO_NETWORK, 'Warning')
}
