import { isOwner, knowsOwner } from '../../device/biometrics.ts'
import { installation } from '../../device/installation.ts'
import { platform } from '../../device/native.ts'
import { readSecret, writeSecret } from '../../device/secure-storage.ts'
import { callServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { HabilitarBiometria, LoginBiometria } from './contract.ts'

/**
 * Signing in by finger or face: the server gives the phone a secret, which lies in its secure store and only leaves it
 * after the phone has recognised its owner. Until then only the owner's name may be read. Both outlive signing out.
 */
const SECRET = 'mirtal.biometria'
const NAME = 'mirtal.biometria.nome'
/** Whom it lets in; empty where nobody enabled it. */
export const enabledFor = async () => (platform === 'web' ? '' : await readSecret(NAME))
async function keep(name: string, secret: string) {
  await writeSecret(SECRET, secret)
  await writeSecret(NAME, name)
}

/** Whether to offer it unasked: where somebody has it, the phone and the fingers that it knows are theirs. */
export const canEnableBiometrics = async () => (await knowsOwner()) && !(await enabledFor())

/** Switches it on for the person on this phone. */
export async function HabilitarBiometriaV2() {
  if (!(await isOwner('Confirme que é você para entrar com biometria'))) return
  const [Fabricante = '', ...model] = client.DeviceManufacturerModel.split(' ')
  const BiometriaDispositivo = {
    UUID: installation(),
    Fabricante,
    Modelo: model.join(' '),
    Plataforma: platform,
  }
  const { Token } = await callServer(HabilitarBiometria, { BiometriaDispositivo })
  await keep(client.UserNomeCompleto, Token)
}

/** The phone greets its owner by the name that they go by now. */
export async function renameOwner(before: string) {
  if ((await enabledFor()) === before) await writeSecret(NAME, client.UserNomeCompleto)
}

/** Forgets the secret, on this phone alone: the server has its own list. */
export const disableBiometrics = () => keep('', '')

/** The server's reply to a sign-in, or nothing when the phone doesn't recognise its owner. */
export async function signInByBiometrics() {
  if (!(await isOwner('Entre no Mirtal'))) return
  try {
    return await callServer(LoginBiometria, { Token: await readSecret(SECRET) })
  } catch (fault) {
    // Somebody switched it off, on this account's list of devices.
    if ((fault as Error).name === 'BiometriaDesabilitada') await disableBiometrics()
    throw fault
  }
}
