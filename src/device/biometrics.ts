import { isNative } from './native.ts'

const plugin = () => import('@aparajita/capacitor-biometric-auth').then(module => module.BiometricAuth)

/** Whether the phone knows its owner by finger or face. */
export const knowsOwner = async () => isNative && (await (await plugin()).checkBiometry()).isAvailable

/** Asks the phone whether its owner is there; false when they cancel or it doesn't recognise them. */
export async function isOwner(reason: string) {
  try {
    await (await plugin()).authenticate({ reason, cancelTitle: 'Cancelar', androidTitle: 'Mirtal' })
    return true
  } catch {
    return false
  }
}
