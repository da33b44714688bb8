import { ref } from 'vue'
import { isNative } from './native.ts'

/** Whether the device has a network at all; whether the server answers shows only in a call. */
export const online = ref(navigator.onLine)

if (isNative)
  import('@capacitor/network').then(async ({ Network }) => {
    online.value = (await Network.getStatus()).connected
    await Network.addListener('networkStatusChange', status => {
      online.value = status.connected
    })
  })
else
  for (const change of ['online', 'offline'])
    globalThis.addEventListener?.(change, () => (online.value = navigator.onLine))
