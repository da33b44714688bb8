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

/** Has notices come to this phone. Gives the name under which the phone's maker knows it. */
export async function registerPhone() {
  const { PushNotifications } = await plugin()
  let answer: (name: string | Error) => void = () => {}
  const answered = new Promise<string | Error>(resolve => {
    answer = resolve
  })
  const listeners = [
    await PushNotifications.addListener('registration', ({ value }) => answer(value)),
    await PushNotifications.addListener('registrationError', ({ error }) => answer(new Error(error))),
  ]
  try {
    await PushNotifications.register()
    const name = await answered
    if (name instanceof Error) throw name
    return name
  } finally {
    for (const listener of listeners) await listener.remove()
  }
}
/** Ends it: the next person must not read what is for this one. */
export async function unregisterPhone() {
  if (!hasService) return
  const { PushNotifications } = await plugin()
  await PushNotifications.unregister()
  await PushNotifications.removeAllDeliveredNotifications()
}
