import { DefaultWebViewOptions, InAppBrowser } from '@capacitor/inappbrowser'

/** Opens a page over the app until it reaches its end, whose address it gives, or nothing when the person closes it. */
export async function visitOverApp(url: string, isEnd: (address: string) => boolean) {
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
