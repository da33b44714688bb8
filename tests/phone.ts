import type { Page } from '@playwright/test'

/** What the phone's services answer, by "Service.method", where it is not the usual. */
type Answers = Record<string, unknown>

/**
 * Lets the page believe that it runs inside the shell of a phone. Call it before the page opens. What it gives
 * tells what the app asked of the phone, and lets the phone tell the app of an event.
 */
export async function asPhone(page: Page, answers: Answers = {}, platform: 'android' | 'ios' = 'android') {
  const init = [answers, platform] as const
  await page.addInitScript(([answers, platform]) => {
    const listeners: Record<string, (event: unknown) => void> = {}
    const calls: string[] = []
    const services = {
      BiometricAuthNative: ['addListener', 'checkBiometry', 'internalAuthenticate'],
      CameraPreview: ['start', 'stop', 'capture', 'flip'],
      Device: ['getInfo'],
      App: ['addListener', 'removeListener', 'exitApp', 'getInfo'],
      InAppBrowser: ['addListener', 'removeListener', 'openInWebView', 'close'],
      Network: ['addListener', 'removeListener', 'getStatus'],
      PushNotifications: ['addListener', 'removeListener'],
      SecureStorage: ['internalGetItem', 'internalSetItem', 'internalRemoveItem'],
    }
    const usual: Record<string, object> = {
      'BiometricAuthNative.checkBiometry': { isAvailable: false },
      'Device.getInfo': { manufacturer: 'Acme', model: 'A1' },
      'Network.getStatus': { connected: true },
      'SecureStorage.internalRemoveItem': { success: true },
    }
    /** The session lies where a browser's tab keeps it, so that `signIn` works for both; other secrets outlast the app. */
    const secret = ({ prefixedKey = '' }) => {
      const key = prefixedKey.replace('capacitor-storage_', '')
      return key === 'mirtal.TokenJWT'
        ? ([sessionStorage, key] as const)
        : ([localStorage, `phone.${key}`] as const)
    }
    const answer = (call: string, options: { prefixedKey?: string; data?: string } = {}) => {
      calls.push(call)
      if (call in answers) return answers[call]
      const [storage, key] = secret(options)
      if (call === 'SecureStorage.internalGetItem') {
        calls.push(`read ${key}`)
        return { data: JSON.stringify(storage.getItem(key)) }
      }
      if (call === 'SecureStorage.internalSetItem') storage.setItem(key, JSON.parse(options.data!))
      if (call === 'SecureStorage.internalRemoveItem') storage.removeItem(key)
      return { ...usual[call] }
    }
    Object.assign(window, {
      ...(platform === 'android' ? { androidBridge: {} } : { webkit: { messageHandlers: { bridge: {} } } }),
      phone: {
        calls,
        // A busy machine starts listening late.
        async happen(event: string, value: unknown) {
          while (!listeners[event]) await new Promise(requestAnimationFrame)
          listeners[event](value)
        },
      },
      Capacitor: {
        isNativePlatform: () => true,
        getPlatform: () => platform,
        PluginHeaders: Object.entries(services).map(([name, methods]) => ({
          name,
          methods: methods.map(name => ({ name, rtype: name === 'addListener' ? 'callback' : 'promise' })),
        })),
        nativePromise: async (service: string, method: string, options: object) =>
          answer(`${service}.${method}`, options),
        nativeCallback: (
          service: string,
          _method: string,
          { eventName }: { eventName: string },
          listener: (event: unknown) => void,
        ) => {
          listeners[`${service}.${eventName}`] = listener
          return eventName
        },
      },
    })
  }, init)

  type Phone = { phone: { calls: string[]; happen(event: string, value: unknown): Promise<void> } }
  return {
    calls: () => page.evaluate(() => (window as never as Phone).phone.calls),
    happen: (event: string, value: unknown = {}) =>
      page.evaluate(([event, value]) => (window as never as Phone).phone.happen(event, value), [
        event,
        value,
      ] as const),
  }
}
