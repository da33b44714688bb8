import { GetBrowserFingerprint } from '../../device/fingerprint.ts'
import { deviceModel } from '../../device/model.ts'
import { online } from '../../device/network.ts'
import type { strSitePropertiesRec } from '../../records/people/shell.ts'
import { isLoad } from '../../runtime/faults.ts'
import { openPath } from '../../runtime/navigation.ts'
import { callServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { loadLinks } from '../links/links.ts'
import { AlterarVinculoAtual, factsAreFresh } from '../links/use.ts'
import { ConsultarCpf } from '../module.ts'
import { RegistrarSessao, RenovarToken } from '../session/contract.ts'
import { hasSession, LOGIN } from '../session/session.ts'
import { UnMaskCPF } from '../text/masks.ts'
import { keepSiteProperties } from './site-kept.ts'

/** What the screen shows without: a panel that tells the same fault is enough. */
export const asLoad = <T>(asked: Promise<T>) =>
  asked.catch(fault => {
    isLoad(fault)
    throw fault
  })

// The home asks these whenever it opens; once for each start of the app and each session is enough.
export const once = (check: () => Promise<unknown>) => {
  let checked = ''
  return async () => {
    if (!online.value || !hasSession() || checked === client.TokenJWT) return
    await asLoad(check())
    checked = client.TokenJWT
  }
}

/** Whether the session still stands, and whether the data on this device are those of its person and link. */
export const ControleAcesso = once(Seguranca)

export async function Seguranca() {
  await SegurancaGrMatricula()
  await SegurancaUserCpf()
}
/** The link in use must be one that the person still has. */
export async function SegurancaGrMatricula() {
  // On a new device the screen may be asking for them already.
  await loadLinks()
  if (!factsAreFresh()) await AlterarVinculoAtual()
}
/** A server that says nothing, or writes the number in another way, ends nobody's session. */
const isOther = (cpf: string) => UnMaskCPF(cpf).length === 11 && UnMaskCPF(cpf) !== UnMaskCPF(client.UserCPF)
export async function SegurancaUserCpf() {
  const { CPF } = await callServer(ConsultarCpf)
  if (isOther(CPF)) await (await import('../session/sign-out.ts')).signOut()
}

/** Gives this device's session a name by which the person finds it among their others. */
export const SessaoDispositivo = once(async () => {
  client.DeviceManufacturerModel = await deviceModel()
  const { DeviceManufacturerModel: Modelo, IsBriselDefined } = client
  await callServer(RegistrarSessao, { ...GetBrowserFingerprint(), Modelo, IsBriselDefined })
})

export async function ChecaUsuarioSemToken() {
  if (!hasSession()) await openPath(LOGIN)
}

/** What the home learns of the app's settings, which nobody without a session gets. */
export async function takeSiteProperties(properties: strSitePropertiesRec) {
  await ChecaUsuarioSemToken()
  client.VersaoTermoUso = properties.VersaoTermoUso
  keepSiteProperties(properties)
}

let renewing: Promise<void> | undefined
/** Without a network the token stays as it is. */
export async function RefreshToken() {
  if (!online.value) return
  renewing ??= callServer(RenovarToken)
    .then(({ TokenJWT }) => {
      client.TokenJWT = TokenJWT || client.TokenJWT
    })
    .finally(() => {
      renewing = undefined
    })
  await renewing
}
