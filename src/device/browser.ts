import { atServer } from '../runtime/address.ts'
import { isNative } from './native.ts'

/**
 * Shows an outside page that ends at an address of ours. In a browser it takes the app's place, and the app starts anew at
 * that address. On a phone it opens over the app and tells the address, or nothing when it was closed.
 */
export async function visit(url: string): Promise<string> {
  if (isNative) return (await import('./browser-over-app.ts')).visitOverApp(atServer(url))
  location.assign(atServer(url))
  return ''
}
