import { openNamed } from '../../runtime/navigation.ts'
import { callServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { VerificarDispositivo } from './contract.ts'
import { forgetGated } from './kept.ts'
import { thisDevice } from './this-device.ts'

const presentScreen = () => location.pathname.split('/').at(-1)!

/** Leads to the authorisation of this device, which ends at the screen of this name: the present one, unless said otherwise. */
export async function authoriseDevice(tela = presentScreen(), how?: { replace?: boolean }) {
  client.TelaCadastramentoDispositivo = tela
  const start = 'AutorizacaoDispositivoInicial'
  await openNamed(client.IsBriselDefined ? start : `${start}Web`, how)
}

/**
 * Whether this device is authorised. Where not, the authorisation takes the screen's place, and comes back to it. The
 * server must refuse what the screen shows by itself.
 */
export async function requireDevice(isAuthorised?: boolean) {
  if (isAuthorised ?? (await callServer(VerificarDispositivo, thisDevice())).Autorizado) return true
  // A device that can't even forget must not show anything either.
  await forgetGated().catch(() => {})
  await authoriseDevice(presentScreen(), { replace: true })
  return false
}
