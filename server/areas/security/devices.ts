/*
 * Handles trusted devices, biometrics and open sessions for their owner, and a list of devices
 * across people for support. Authorising takes three calls: one names the e-mail address, one
 * gives the page that sends the code, and confirm checks the code and authorises the device. The
 * app and the web have operations of their own for this but share the same functions.
 */
import * as devices from '../../../src/areas/security/devices/contract.ts'
import * as support from '../../../src/areas/security/devices/support-contract.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import {
  authorise,
  authorisedDevices,
  biometricsOf,
  endSessionsOn,
  everyAuthorisedDevice,
  isAuthorised,
  revokeBiometrics,
  revokeDevices,
  sessionRows,
} from '../../people/devices.ts'
import { byCpf, people } from '../../people/people.ts'
import { forSupport } from '../../people/support.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { confirmation, whoSent } from '../../session/pravex.ts'

function addressToConfirm(_: unknown, { person }: Caller) {
  const { EmailInstitucional, EmailPessoal } = cadastroOf(person)
  // The institutional address goes first, and an empty one falls through to the personal one just
  // as a missing one does.
  const EmailValidacaoFetch = EmailInstitucional || EmailPessoal
  if (!EmailValidacaoFetch) refuse('Você não tem e-mail no cadastro. Informe um em Dados pessoais.')
  return { EmailValidacaoFetch }
}
answer(devices.AutorizarDispositivoFetch, addressToConfirm)
answer(devices.AutorizarDispositivoFetchWeb, addressToConfirm)

answer(devices.GetSitePropertiesFetch, () => ({ Url: confirmation(devices.ConfirmacaoIdentidade.path) }))
answer(devices.GetSitePropertiesFetchWeb, () => ({
  Url: confirmation(devices.ConfirmacaoIdentidadeWeb.path),
}))

/** Whoever comes back to the page after a reload has a used code, and an authorised device. */
function confirm({ Code }: { Code: string }, caller: Caller) {
  // The code is looked up first, but a device that is already authorised returns before the result
  // matters. With the checks the other way round, reloading the page would be refused for its used
  // code.
  const sender = whoSent(Code, 'e-mail')
  if (isAuthorised(caller)) return {}
  if (!sender) refuse('A sua identidade não foi confirmada. Comece de novo.')
  // Compares the person objects themselves, so whoSent has to return the same object that the
  // caller carries.
  if (sender !== caller.person) refuse('O código é de outra pessoa. Confirme com a sua conta.')
  authorise(caller)
  return {}
}
answer(devices.ConfirmarDispositivo, confirm)
answer(devices.ConfirmarDispositivoWeb, confirm)

answer(devices.DispositivosAutorizados, (_, { person, installation }) => ({
  listaAutorizacaoDispositivoStr: authorisedDevices(person, installation),
}))
answer(devices.Biometrias, (_, { person, installation }) => ({
  BiometriaList: biometricsOf(person, installation),
}))
// Gives undefined when this device has no biometrics on the list.
answer(devices.Biometria, (_, { person, installation }) => ({
  Biometria: biometricsOf(person, installation).find(({ IsEsteDispositivo }) => IsEsteDispositivo),
}))
// The flag divides the sessions into those of the app and those of the web.
answer(devices.CarregaDadosDispositivos, (_, caller) => ({
  SessaAtivaLista: sessionRows(caller.person, true, caller),
  SessaAtivaWebLista: sessionRows(caller.person, false, caller),
}))

answer(devices.DesautorizarDispositivos, ({ listaAutorizacaoDispositivoStr }, { person }) => {
  revokeDevices(person, listaAutorizacaoDispositivoStr)
  return {}
})
answer(devices.DesabilitarBiometrias, ({ BiometriaList }, { person }) => {
  revokeBiometrics(person, BiometriaList)
  return {}
})
// Both operations take their rows from SessaAtivaLista, the web one included, so one handler
// serves them.
for (const operation of [devices.DeslogarDispositivos, devices.DeslogarDispositivosWeb])
  answer(operation, ({ SessaAtivaLista }, { person }) => {
    endSessionsOn(person, SessaAtivaLista)
    return {}
  })

// Registers the last part of the operation's path, so '/a/b' would give 'b'.
forSupport(support.ListaDispositivosTEMP.path.split('/').at(-1)!)
answer(support.DispositivosAutorizadosFetch, () => ({
  Dispositivos: everyAuthorisedDevice(people).map(({ person, device }) => ({
    CPF: person.cpf,
    Nome: person.name,
    DispositivoUUID: String(device.Id),
    Dispositivo: device.Dispositivo,
    Data: device.Data,
  })),
}))
answer(support.ExcluirDispositivo, ({ CPF, DispositivoUUID }) => {
  const person = byCpf(CPF) ?? refuse('Não encontramos esta pessoa.')
  // The list sent the device's Id out as a text, so it is turned back into a number to match.
  revokeDevices(person, [{ Id: Number(DispositivoUUID) }])
  return {}
})
answer(support.LimparTabelaAutorizacaoDispositoTEMP, () => {
  // Goes through the authorised devices of everybody and revokes them one at a time, each under
  // its own owner.
  for (const { person, device } of everyAuthorisedDevice(people)) revokeDevices(person, [device])
  return {}
})
