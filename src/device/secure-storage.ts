import { isNative } from './native.ts'

/** Secrets lie in the phone's secure store; a browser has none, so there they end with the tab. */
const phone = () => import('@aparajita/capacitor-secure-storage').then(module => module.SecureStorage)

export async function readSecret(key: string) {
  return isNative
    ? (((await (await phone()).get(key)) as string | null) ?? '')
    : (sessionStorage.getItem(key) ?? '')
}

export async function writeSecret(key: string, value: string) {
  if (!isNative) return value ? sessionStorage.setItem(key, value) : sessionStorage.removeItem(key)
  const store = await phone()
  await (value ? store.set(key, value) : store.remove(key))
}
