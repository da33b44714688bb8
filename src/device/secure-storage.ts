import { isNative } from './native.ts'

/**
 * Secrets lie in the phone's secure store; a browser has none, so there they end with the tab. The store itself must not
 * be what a promise brings: it would be asked for its `then`.
 */
const phone = () => import('@aparajita/capacitor-secure-storage')

export async function readSecret(key: string) {
  if (!isNative) return sessionStorage.getItem(key) ?? ''
  try {
    return ((await (await phone()).SecureStorage.get(key)) as string | null) ?? ''
  } catch (fault) {
    // A phone that was restored from a copy no longer opens what it had locked: its owner signs in anew.
    console.error(fault)
    return ''
  }
}

export async function writeSecret(key: string, value: string) {
  if (!isNative) return value ? sessionStorage.setItem(key, value) : sessionStorage.removeItem(key)
  const { SecureStorage, KeychainAccess } = await phone()
  // On this phone alone: no backup takes it to another one.
  const { whenUnlockedThisDeviceOnly } = KeychainAccess
  await (value
    ? SecureStorage.set(key, value, false, false, whenUnlockedThisDeviceOnly)
    : SecureStorage.remove(key))
}
