import { watch } from 'vue'
import { online } from '../../device/network.ts'
import { ClearFeedbackMessage, message, NO_NETWORK, noNetwork } from '../../runtime/feedback.ts'

watch(online, now => now && message.value?.text === NO_NETWORK && ClearFeedbackMessage())

/** Runs a reload that the person asked for; without a network it says so and leaves everything as it is. */
export async function refreshOnline(reload: () => unknown) {
  if (online.value) await reload()
  else noNetwork()
}
