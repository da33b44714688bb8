import { atServer } from '../runtime/address.ts'
import { platform } from './native.ts'

/**
 * Shows an outside page that ends at an address of ours. In a browser and on Android it takes the app's place, and the
 * app starts anew at that address. On iOS it opens over the app and tells the address, or nothing when it was closed.
 */
export async function visit(url: string, isEnd: (address: string) => boolean): Promise<string> {
  if (platform === 'ios') return (await import('./browser-over-app.ts')).visitOverApp(atServer(url), isEnd)
  location.assign(atServer(url))
  return ''
}
