import { isNative } from './native.ts'

// The service itself must not be what a promise brings: it would be asked for its `then`.
const plugin = () => import('@aparajita/capacitor-biometric-auth')

/** Whether the phone knows its owner by finger or face. */
export const knowsOwner = async () =>
  isNative && (await (await plugin()).BiometricAuth.checkBiometry()).isAvailable

/** Asks the phone whether its owner is there; false when they cancel or it doesn't recognise them. */
export async function isOwner(reason: string) {
  try {
    const { BiometricAuth } = await plugin()
    await BiometricAuth.authenticate({ reason, cancelTitle: 'Cancelar', androidTitle: 'Mirtal' })
    return true
  } catch {
    return false
  }
}
