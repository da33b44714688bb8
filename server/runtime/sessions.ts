import { createHash, randomBytes } from 'node:crypto'
import type { UltimoVinculoSelecionadoRec } from '../../src/records/people/links.ts'
import type { Person } from '../people/people.ts'
import { people } from '../people/people.ts'
import { isoDateTime, now } from './clock.ts'
import { atStart, collection } from './store.ts'

export interface Session {
  /** Only whoever brings it has it: the file keeps no more than its hash. */
  token: string
  cpf: string
  /** The registration of the employment link in use. */
  registration: string
  installation: string
  start: string
  /** When the app last told something of it, in milliseconds. */
  seen?: number
  /** What the person recognises it by; a phone tells its model, a browser its name. */
  device: { model: string; browser: string; system: string; isApp?: boolean }
  /** Where its phone gets notices; they end with the session. */
  notices?: { Token: string; Plataforma: string }
}
type StoredSession = Omit<Session, 'token'> & { hash: string }
const sessions = collection<StoredSession>('session')
export const hashOf = (secret: string) => createHash('sha256').update(secret).digest('base64url')
/** Whoever has closed a tab or lost a phone signs out nowhere. */
const UNUSED = 30 * 24 * 60 * 60_000
const isLeft = ({ start, seen = Date.parse(start) }: StoredSession) => Date.now() - seen > UNUSED
atStart(() => endSessions(isLeft))

/** Each person begins under the link that they chose last, wherever that was. */
const lastLinks = collection<Omit<UltimoVinculoSelecionadoRec, 'Id'>>('last-link')
const lastLinkOf = ({ cpf, links }: Person) => {
  const [last] = lastLinks.of(cpf)
  return links.find(link => link.registration === last?.GrMatricula)
}
/** Changes the link in use, unless the session has ended meanwhile. */
export function chooseLink({ cpf: Cpf, id }: Session & { id: number }, GrMatricula: string) {
  const session = sessions.get(Cpf, id)
  if (!session || session.registration === GrMatricula) return
  for (const { id } of lastLinks.of(Cpf)) lastLinks.delete(id)
  lastLinks.add(Cpf, { Cpf, GrMatricula })
  sessions.change(Cpf, { ...session, registration: GrMatricula })
}

/** When each person last came. Their sessions may have ended long ago. */
const arrivals = collection<{ at: string }>('chegada')
export const lastArrivalOf = ({ cpf }: Person) => arrivals.of(cpf)[0]?.at ?? ''
function arrive({ cpf }: Person, at: string) {
  const [last] = arrivals.of(cpf)
  if (last) arrivals.change(cpf, { ...last, at })
  else arrivals.add(cpf, { at })
}

export function startSession(person: Person, installation = '') {
  const token = randomBytes(32).toString('base64url')
  const start = isoDateTime(now())
  arrive(person, start)
  endSessions(isLeft)
  const session = sessions.add(person.cpf, {
    hash: hashOf(token),
    cpf: person.cpf,
    registration:
      (lastLinkOf(person) ?? person.links.find(link => link.active) ?? person.links[0])?.registration ?? '',
    installation,
    start,
    seen: Date.now(),
    device: { model: '', browser: '', system: '' },
  })
  return { ...session, token }
}
/** Whether two installations are one: those that tell nothing of themselves have only that in common. */
export const isSame = (one: string, other: string) => one !== '' && one === other
export const sessionsOf = ({ cpf }: Person) => sessions.of(cpf)
/** Where each lies that has called before: the others needn't be read for it. */
const places = new Map<string, [cpf: string, id: number]>()
export function sessionOf(token: string) {
  const hash = hashOf(token)
  const place = places.get(hash)
  const known = place && sessions.get(...place)
  const session = known?.hash === hash ? known : sessions.having('hash', hash)[0]
  if (!session) return
  places.set(hash, [session.cpf, session.id])
  return { ...session, token }
}
/** Ends the sessions that match: all tabs of a browser, all but one, every one of a person. */
export const endSessions = (which: (session: StoredSession & { id: number }) => boolean) =>
  sessions
    .all()
    .filter(which)
    .forEach(({ id, hash }) => {
      sessions.delete(id)
      places.delete(hash)
    })
/** What a device says of itself, which stays: lists of devices read all of it, however long it is. */
export const deviceName = (...words: string[]) => words.join(' ').trim().slice(0, 100)
/** Changes it as it stands by now. One that has ended meanwhile stays so. */
export function changeSession({ cpf, id }: Session & { id: number }, changes: Partial<StoredSession>) {
  const session = sessions.get(cpf, id)
  if (session) sessions.change(cpf, { ...session, seen: Date.now(), ...changes })
}

export const personOf = (session: Session) => people.find(person => person.cpf === session.cpf)
