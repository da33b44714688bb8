import { onScopeDispose } from 'vue'
import { isNative, platform } from './native.ts'

export interface Notice {
  title: string
  body: string
}
// The service itself must not be what a promise brings: it would be asked for its `then`.
const plugin = () => import('@capacitor/push-notifications')

/** Hears of the notices that reach the phone while the app is open. A browser has none. */
export function useNotices(listener: (notice: Notice) => void) {
  if (!isNative) return
  const listening = plugin().then(({ PushNotifications }) =>
    PushNotifications.addListener('pushNotificationReceived', ({ title = '', body = '' }) =>
      listener({ title, body }),
    ),
  )
  onScopeDispose(() => listening.then(handle => handle.remove()))
}

/** An Android app that was built without `google-services.json` would end as soon as it registers. */
const hasService =
  platform === 'ios' || (platform === 'android' && Boolean(import.meta.env.VITE_ANDROID_NOTICES))

/** Whether the phone may show notices: `prompt` until somebody has been asked. */
export async function noticesAllowed() {
  if (!hasService) return 'denied'
  const { receive } = await (await plugin()).PushNotifications.checkPermissions()
  return receive === 'prompt-with-rationale' ? 'prompt' : receive
}
export async function askForNotices() {
  return (await (await plugin()).PushNotifications.requestPermissions()).receive === 'granted'
}

let listens = false
/**
 * Has notices come to this phone. `known` hears the name under which the phone's maker knows it, now and whenever that
 * changes: Android gives a new one a while after somebody has signed out.
 */
export async function registerPhone(known: (name: string) => unknown) {
  const { PushNotifications } = await plugin()
  if (!listens) {
    listens = true
    await PushNotifications.addListener('registration', ({ value }) => known(value))
    await PushNotifications.addListener('registrationError', ({ error }) => console.error(error))
  }
  await PushNotifications.register()
}
/** Ends it: the next person must not read what is for this one. */
export async function unregisterPhone() {
  if (!hasService) return
  const { PushNotifications } = await plugin()
  await PushNotifications.unregister()
  await PushNotifications.removeAllDeliveredNotifications()
}
