import { DefaultWebViewOptions, InAppBrowser } from '@capacitor/inappbrowser'
import { atServer } from '../runtime/address.ts'
import { OVER_APP } from './over-app.ts'

/** Whether the outside page has sent the person back: to a screen of ours, at the server's address. */
function isReturn(address: string) {
  const { origin, pathname } = new URL(address || 'about:blank')
  return origin === new URL(atServer('/')).origin && /^\/mirtal\/\w+$/.test(pathname)
}

/**
 * Opens a page over the app until it returns to an address of ours, which it gives, or nothing when the person closes it.
 * In the app's own view another host's pages would have the phone's services.
 */
export async function visitOverApp(url: string) {
  let resolve: (address: string) => void = () => {}
  const ended = new Promise<string>(end => {
    resolve = end
  })
  const listeners = [
    await InAppBrowser.addListener('browserPageNavigationCompleted', ({ url = '' }) => {
      if (isReturn(url)) resolve(url)
    }),
    await InAppBrowser.addListener('browserClosed', () => resolve('')),
  ]
  try {
    await InAppBrowser.openInWebView({
      url,
      options: {
        ...DefaultWebViewOptions,
        closeButtonText: 'Fechar',
        customWebViewUserAgent: `${navigator.userAgent} ${OVER_APP}`,
        // Who has just signed in need not do so again to authorise the phone. Signing out ends it.
        clearCache: false,
        clearSessionCache: false,
      },
    })
    const end = await ended
    // It may have been closed meanwhile.
    if (end) await InAppBrowser.close().catch(console.info)
    return end
  } finally {
    for (const listener of listeners) await listener.remove()
  }
}
