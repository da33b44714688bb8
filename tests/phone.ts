import type { Page } from '@playwright/test'

/** What the browser over the app tells, once the app listens. */
type Tell = (event: string, value?: unknown) => Promise<void>

/** Shows pages over the app as the phone does: of the first that it finishes it tells no address. */
function browserOverApp(page: Page, tell: Tell) {
  let over: Page | undefined
  return async (url: string, userAgent: string) => {
    await over?.close()
    over = undefined
    if (!url) return
    const opened = await page.context().newPage()
    over = opened
    const session = await page.context().newCDPSession(opened)
    await session.send('Emulation.setUserAgentOverride', { userAgent })
    let isFirst = true
    opened.on('load', () => {
      if (!isFirst) void tell('browserPageNavigationCompleted', { url: opened.url() })
      isFirst = false
    })
    opened.on('close', () => void tell('browserClosed'))
    void opened.goto(url).catch(() => {})
  }
}

type Phone = {
  phone: {
    calls: string[]
    listeners: Record<string, (event: unknown) => void>
    happen(event: string, value: unknown): Promise<void>
  }
}
/** What the phone's services answer, by "Service.method", where it is not the usual. */
type Answers = Record<string, unknown>

/**
 * Lets the page believe that it runs inside the shell of a phone. Call it before the page opens. What it gives
 * tells what the app asked of the phone, and lets the phone tell the app of an event.
 */
export async function asPhone(page: Page, answers: Answers = {}, platform: 'android' | 'ios' = 'android') {
  const tell: Tell = (event, value = {}) =>
    page
      .evaluate(([event, value]) => (window as never as Phone).phone.listeners[event]?.(value), [
        `InAppBrowser.${event}`,
        value,
      ] as const)
      // The app loads anew, or has ended.
      .catch(() => {})
  await page.exposeFunction('showOverApp', browserOverApp(page, tell))
  const init = [answers, platform] as const
  await page.addInitScript(([answers, platform]) => {
    const listeners: Record<string, (event: unknown) => void> = {}
    const calls: string[] = []
    const services = {
      BiometricAuthNative: ['addListener', 'checkBiometry', 'internalAuthenticate'],
      CameraPreview: ['start', 'stop', 'captureSample', 'flip'],
      Device: ['getInfo'],
      App: ['addListener', 'removeListener', 'minimizeApp', 'getInfo'],
      InAppBrowser: ['addListener', 'removeListener', 'openInWebView', 'close'],
      FileViewer: ['openDocumentFromLocalPath'],
      Filesystem: ['rmdir', 'writeFile'],
      Keyboard: ['setAccessoryBarVisible'],
      Network: ['addListener', 'removeListener', 'getStatus'],
      PushNotifications: [
        'addListener',
        'removeListener',
        'checkPermissions',
        'requestPermissions',
        'register',
        'unregister',
        'removeAllDeliveredNotifications',
      ],
      Share: ['share'],
      SpeechRecognition: [
        'addListener',
        'removeListener',
        'available',
        'requestPermissions',
        'start',
        'stop',
      ],
      SystemBars: ['setStyle'],
      SecureStorage: ['internalGetItem', 'internalSetItem', 'internalRemoveItem'],
    }
    const usual: Record<string, object> = {
      'BiometricAuthNative.checkBiometry': { isAvailable: false },
      'App.getInfo': { version: '1.0.0', build: '1', id: 'br.gov.mirtal' },
      'Device.getInfo': { manufacturer: 'Acme', model: 'A1' },
      'Filesystem.writeFile': { uri: 'file:///cache/aberto' },
      'Network.getStatus': { connected: true },
      'PushNotifications.checkPermissions': { receive: 'denied' },
      'SecureStorage.internalRemoveItem': { success: true },
    }
    interface Options {
      prefixedKey?: string
      path?: string
      data?: string
      url?: string
      options?: { customWebViewUserAgent: string }
    }
    const { showOverApp } = window as never as {
      showOverApp(url: string, userAgent: string): Promise<void>
    }
    /** Secrets outlast the app. One that `signIn` put where a browser's tab keeps it counts as well. */
    const secret = ({ prefixedKey = '' }) => {
      const key = prefixedKey.replace('capacitor-storage_', '')
      const kept = `phone.${key}`
      return {
        kept,
        read() {
          const signedIn = sessionStorage.getItem(key)
          if (signedIn) localStorage.setItem(kept, signedIn)
          return localStorage.getItem(kept)
        },
        write: (text: string) => localStorage.setItem(kept, text),
        remove: () => {
          sessionStorage.removeItem(key)
          localStorage.removeItem(kept)
        },
      }
    }
    const answer = (call: string, options: Options = {}) => {
      calls.push(call)
      if (call in answers) return answers[call]
      if (call === 'InAppBrowser.openInWebView')
        return showOverApp(options.url!, options.options!.customWebViewUserAgent)
      if (call === 'InAppBrowser.close') return showOverApp('', '')
      if (call === 'Filesystem.rmdir') calls.push(`remove ${options.path}`)
      const { kept, read, write, remove } = secret(options)
      if (call === 'SecureStorage.internalGetItem') {
        calls.push(`read ${kept}`)
        return { data: JSON.stringify(read()) }
      }
      if (call === 'SecureStorage.internalSetItem') {
        remove()
        write(JSON.parse(options.data!))
      }
      if (call === 'SecureStorage.internalRemoveItem') remove()
      return { ...usual[call] }
    }
    Object.assign(window, {
      ...(platform === 'android' ? { androidBridge: {} } : { webkit: { messageHandlers: { bridge: {} } } }),
      phone: {
        calls,
        listeners,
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

  return {
    calls: () => page.evaluate(() => (window as never as Phone).phone.calls),
    happen: (event: string, value: unknown = {}) =>
      page.evaluate(([event, value]) => (window as never as Phone).phone.happen(event, value), [
        event,
        value,
      ] as const),
  }
}
