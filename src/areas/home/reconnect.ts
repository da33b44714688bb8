import { onBeforeUnmount } from 'vue'
import { client } from '../../app/client.ts'
import { online } from '../../device/network.ts'

/**
 * Whoever leaves a home without a network has the whole app loaded anew, once, when they next leave one with a network.
 * By then the address is that of the screen they chose.
 */
export const useReconnect = () =>
  onBeforeUnmount(() => {
    const reload = online.value && client.wasOffline
    client.wasOffline = !online.value
    if (reload) location.reload()
  })
