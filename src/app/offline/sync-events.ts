import { onScopeDispose, watch } from 'vue'
import { online } from '../../device/network.ts'
import { currentLink } from '../links/links.ts'
import { shown } from '../page/lazy.ts'

/** What the layouts tell their screens of the renewal of stored data. */
export interface SyncEvents {
  OnSyncStart: [SyncUnit: string]
  OnSyncComplete: [SyncUnit: string]
  OnSyncError: [SyncUnit: string, ErrorMessage: string]
}
type Listener = (event: keyof SyncEvents, SyncUnit: string, ErrorMessage: string) => void

const listeners = new Set<Listener>()
export const tellSync = (event: keyof SyncEvents, SyncUnit: string, ErrorMessage = '') => {
  for (const listener of listeners) listener(event, SyncUnit, ErrorMessage)
}

export function useSyncEvents(listener: Listener) {
  listeners.add(listener)
  onScopeDispose(() => listeners.delete(listener))
}

const renew = () =>
  import('./synchronisation.ts').then(
    ({ OfflineDataSync }) => OfflineDataSync(),
    () => {},
  )
void shown().then(renew)
watch([online, currentLink], ([now]) => now && renew())
document.addEventListener('visibilitychange', () => document.visibilityState === 'visible' && renew())
