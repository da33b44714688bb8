import { randomBytes } from 'node:crypto'
import type { Person } from '../people/people.ts'
import { people } from '../people/people.ts'
import { isoDateTime, now } from './clock.ts'
import { collection } from './store.ts'

export interface Session {
  token: string
  cpf: string
  /** The registration of the employment link in use. */
  registration: string
  installation: string
  start: string
  /** What the person recognises it by; a phone tells its model, a browser its name. */
  device: { model: string; browser: string; system: string; isApp?: boolean }
  /** Where its phone gets notices; they end with the session. */
  notices?: { Token: string; Plataforma: string }
}
const sessions = collection<Session>('session')

export function startSession(person: Person, installation = '') {
  return sessions.add(person.cpf, {
    token: randomBytes(32).toString('base64url'),
    cpf: person.cpf,
    registration: person.links.find(link => link.active)?.registration ?? person.links[0]?.registration ?? '',
    installation,
    start: isoDateTime(now()),
    device: { model: '', browser: '', system: '' },
  })
}
/** Whether two installations are one: those that tell nothing of themselves have only that in common. */
export const isSame = (one: string, other: string) => one !== '' && one === other
export const sessionsOf = ({ cpf }: Person) => sessions.of(cpf)
export const sessionOf = (token: string) =>
  token ? sessions.all().find(session => session.token === token) : undefined
/** Ends the sessions that match: all tabs of a browser, all but one, every one of a person. */
export const endSessions = (which: (session: Session & { id: number }) => boolean) =>
  sessions
    .all()
    .filter(which)
    .forEach(({ id }) => void sessions.delete(id))
/** Changes it as it stands by now. One that has ended meanwhile stays so. */
export function changeSession({ cpf, id }: Session & { id: number }, changes: Partial<Session>) {
  const session = sessions.get(cpf, id)
  if (session) sessions.change(cpf, { ...session, ...changes })
}

export const personOf = (session: Session) => people.find(person => person.cpf === session.cpf)
