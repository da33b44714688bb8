import { isOwner, knowsOwner } from '../../device/biometrics.ts'
import { installation } from '../../device/installation.ts'
import { platform } from '../../device/native.ts'
import { readSecret, writeSecret } from '../../device/secure-storage.ts'
import { call } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { HabilitarBiometria, LoginBiometria } from './contract.ts'

/**
 * Signing in by finger or face: the server gives the phone a secret, which lies in its secure store and only leaves it
 * after the phone has recognised its owner. It outlives signing out.
 */
const KEY = 'mirtal.biometria'
interface Enabled {
  cpf: string
  nome: string
  token: string
}
export const enabledBiometrics = async (): Promise<Enabled | undefined> =>
  platform === 'web' ? undefined : JSON.parse((await readSecret(KEY)) || 'null') || undefined

/** Whether there is a point in offering it to whoever is signed in. */
export const canEnableBiometrics = async () =>
  (await knowsOwner()) && (await enabledBiometrics())?.cpf !== client.UserCPF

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
  const reply = await call(HabilitarBiometria, { BiometriaDispositivo })
  const enabled: Enabled = { cpf: client.UserCPF, nome: client.UserNomeCompleto, token: reply.Token }
  await writeSecret(KEY, JSON.stringify(enabled))
}

/** The server's reply to a sign-in, or nothing when the phone doesn't recognise its owner. */
export async function signInByBiometrics({ token }: Enabled) {
  if (!(await isOwner('Entre no Mirtal'))) return
  try {
    return await call(LoginBiometria, { Token: token })
  } catch (fault) {
    // Somebody switched it off, on this account's list of devices.
    if ((fault as Error).name === 'BiometriaDesabilitada') await writeSecret(KEY, '')
    throw fault
  }
}
