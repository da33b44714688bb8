import { onScopeDispose } from 'vue'
import { isNative } from './native.ts'

export interface Notice {
  title: string
  body: string
}

/** Hears of the notices that reach the phone while the app is open. A browser has none. */
export function useNotices(listener: (notice: Notice) => void) {
  if (!isNative) return
  const listening = import('@capacitor/push-notifications').then(({ PushNotifications }) =>
    PushNotifications.addListener('pushNotificationReceived', ({ title = '', body = '' }) =>
      listener({ title, body }),
    ),
  )
  onScopeDispose(() => listening.then(handle => handle.remove()))
}
