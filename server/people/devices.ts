import { VerificaDispositivoAutorizadoWeb } from '../../src/app/devices/contract.ts'
import type { BoundDevice } from '../../src/records/people/devices.ts'
import { answerAction, app, type Caller, refuse } from '../runtime/answer.ts'
import { isoDateTime, now } from '../runtime/clock.ts'
import { endSessions, isSame, type Session, sessionsOf } from '../runtime/sessions.ts'
import { collection } from '../runtime/store.ts'
import { biometrics } from '../session/biometrics.ts'
import { byName, type Person } from './people.ts'

interface AuthorisedDevice {
  installation: string
  since: string
  device: Session['device']
}
/** The devices on which people may see what is only for them. */
const authorised = collection<AuthorisedDevice>('authorised-device')

type Where = Pick<Caller, 'person' | 'installation'>
export const isAuthorised = ({ person, installation }: Where) =>
  authorised.of(person.cpf).some(device => isSame(device.installation, installation))

/** Refuses whoever calls from a device that they have not authorised. */
export function mustBeAuthorised(where: Where) {
  if (!isAuthorised(where)) refuse('Autorize este dispositivo para continuar.')
}

export function authorise({ person, installation, session }: Caller) {
  if (!installation) refuse('Este navegador não permite autorizar o dispositivo.')
  if (!isAuthorised({ person, installation }))
    authorised.add(person.cpf, { installation, since: isoDateTime(now()), device: session.device })
}

/** `{ name, installation }` authorises a device without the code from an e-mail; with `revoke` it ends that. */
app.post('/local/device', async context => {
  const { name, installation, revoke } = await context.req.json()
  const person = byName(name)
  if (!person) return context.json({}, 404)
  const own = authorised.of(person.cpf).filter(device => device.installation === installation)
  if (revoke) for (const { id } of own) authorised.delete(id)
  else if (!own.length)
    authorised.add(person.cpf, {
      installation,
      since: isoDateTime(now()),
      device: { isApp: false, model: '', browser: '', system: '' },
    })
  return context.json({})
})

answerAction(VerificaDispositivoAutorizadoWeb, (_, caller) => ({ Autorizado: isAuthorised(caller) }))

// What is bound to somebody's account, for themselves and for whoever may look after it.

interface Bound {
  id: number
  installation: string
  since: string
  name: string
}
/** `here` is the installation that asks. */
const asRow =
  (here: string) =>
  ({ id, installation, since, name }: Bound) => ({
    Id: id,
    Dispositivo: name || 'Dispositivo sem nome',
    Data: since,
    Pessoa: '',
    IsEsteDispositivo: Boolean(here) && installation === here,
    IsSelecionado: false,
  })
const isAmong =
  (rows: Pick<BoundDevice, 'Id'>[]) =>
  ({ id }: { id: number }) =>
    rows.some(({ Id }) => Id === id)
const newestFirst = (one: { since: string }, other: { since: string }) => other.since.localeCompare(one.since)

export const authorisedDevices = ({ cpf }: Person, here = '') =>
  authorised
    .of(cpf)
    .map(({ device, ...own }) => ({ ...own, name: device.model }))
    .sort(newestFirst)
    .map(asRow(here))
export function revokeDevices({ cpf }: Person, rows: Pick<BoundDevice, 'Id'>[]) {
  for (const { id } of authorised.of(cpf).filter(isAmong(rows))) authorised.delete(id)
}
/** All that anybody has authorised. */
export const everyAuthorisedDevice = (people: Person[]) =>
  people.flatMap(person => authorisedDevices(person).map(device => ({ person, device })))

export const biometricsOf = ({ cpf }: Person, here = '') =>
  biometrics
    .of(cpf)
    .map(({ device, ...own }) => ({ ...own, name: `${device.Fabricante} ${device.Modelo}`.trim() }))
    .sort(newestFirst)
    .map(asRow(here))
export function revokeBiometrics({ cpf }: Person, rows: Pick<BoundDevice, 'Id'>[]) {
  for (const { id } of biometrics.of(cpf).filter(isAmong(rows))) biometrics.delete(id)
}

/** Each tab has a session of its own, and each sign-in adds one: people know them by the device. */
const deviceOf = ({ installation, id }: { installation: string; id: number }) => installation || `${id}`

/** The devices on which somebody is signed in, by their newest session. */
export function sessionRows(
  person: Person,
  isApp: boolean,
  { session, installation = '' }: Partial<Caller> = {},
) {
  const all = sessionsOf(person)
    // The session that asks is on the device that asks.
    .map(each => ({ ...each, installation: each.id === session?.id ? installation : each.installation }))
    .sort((one, other) => other.start.localeCompare(one.start) || other.id - one.id)
  return all
    .filter((each, at) => all.findIndex(other => deviceOf(other) === deviceOf(each)) === at)
    .filter(({ device }) => Boolean(device.isApp) === isApp)
    .map(({ id, installation, start, device }) => ({ id, installation, since: start, name: device.model }))
    .map(asRow(installation))
}
/** Ends every session on the devices of these rows. */
export function endSessionsOn(person: Person, rows: Pick<BoundDevice, 'Id'>[]) {
  const ended = sessionsOf(person).filter(isAmong(rows)).map(deviceOf)
  endSessions(each => each.cpf === person.cpf && ended.includes(deviceOf(each)))
}
