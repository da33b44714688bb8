import { platform } from './native.ts'

/**
 * Shows an outside page that ends at an address of ours. In a browser and on Android it takes the app's place, and the
 * app starts anew at that address. On iOS it opens over the app and tells the address, or nothing when it was closed.
 */
export async function visit(url: string, isEnd: (address: string) => boolean): Promise<string> {
  if (platform === 'ios') return visitOverApp(new URL(url, location.href).href, isEnd)
  location.assign(url)
  return ''
}

async function visitOverApp(url: string, isEnd: (address: string) => boolean) {
  const { DefaultWebViewOptions, InAppBrowser } = await import('@capacitor/inappbrowser')
  let resolve: (address: string) => void = () => {}
  const ended = new Promise<string>(end => {
    resolve = end
  })
  const listeners = [
    await InAppBrowser.addListener('browserPageNavigationCompleted', ({ url = '' }) => {
      if (isEnd(url)) resolve(url)
    }),
    await InAppBrowser.addListener('browserClosed', () => resolve('')),
  ]
  try {
    await InAppBrowser.openInWebView({
      url,
      options: { ...DefaultWebViewOptions, closeButtonText: 'Fechar' },
    })
    const end = await ended
    if (end) await InAppBrowser.close()
    return end
  } finally {
    for (const listener of listeners) await listener.remove()
  }
}
