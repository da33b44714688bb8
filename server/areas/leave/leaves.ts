import { inYears, latestOf } from '../../../src/app/text/days.ts'
import { daysFrom } from '../../../src/areas/leave/days.ts'
import { dateOf, said } from '../../filing/said.ts'
import { isClaim, linkIn, type Request, requestsOf, type State } from '../../filing/store.ts'
import { absences, lastOf } from '../../people/absences.ts'
import type { Period } from '../../people/calendar.ts'
import { underLink } from '../../people/inbox.ts'
import type { Person } from '../../people/people.ts'
import { today } from '../../runtime/clock.ts'
import { putOff, toldPutOff } from '../vacation/put-off.ts'

export const MATERNITY = 'QXLICGES'
/** How long a leave lasts. */
export const DAYS: Record<string, number> = { [MATERNITY]: 120, QXLICADO: 120, QXLICPAT: 5 }

const isGranted = ({ state }: Request) => state.startsWith('DEFERIDO')

/** Closings, extensions and requests for the health plan name the leave that they are about. */
export const isAbout = (request: Request, leave: Request) => said(request, 'QXCODREQLIC') === String(leave.id)

export const absenceOf = (leave: Request) =>
  absences.of(leave.link).find(({ request }) => request === leave.id)

/**
 * The granted maternity leaves that nobody has closed, the newest first. Nothing changes about one that ended long ago, and
 * each link has its own.
 */
export function openLeavesOf(person: Person, link: string | undefined) {
  const granted = requestsOf(person).filter(isGranted)
  const closings = granted.filter(({ kind }) => kind === 'QXENCLICGES')
  const aYearAgo = inYears(today(), -1)
  return granted.filter(
    leave =>
      leave.kind === MATERNITY &&
      leave.link === link &&
      !closings.some(closing => isAbout(closing, leave)) &&
      (absenceOf(leave)?.end ?? '') >= aYearAgo,
  )
}

/** The leaves of these kinds that are being decided or were granted under this link. */
export const askedFor = (person: Person, link: string | undefined, kinds: string[]) =>
  requestsOf(person).filter(each => kinds.includes(each.kind) && each.link === link && isClaim(each))
export const asPedida = (leave: Request, first: string, last = first) => ({
  CodigoRequerimento: String(leave.id),
  Motivo: '',
  DataInicio: dateOf(leave, first),
  DataFim: dateOf(leave, last),
})

/** What can change about a leave, and how the request for it stands: each waits until the other is decided. */
const changes: Record<string, string> = { QXENCLICGES: 'O encerramento', QXPROLICGES: 'A prorrogação' }
const open: Partial<Record<State, string>> = {
  EM_ANALISE: 'está em análise',
  DEVOLVIDO: 'espera pela sua correção',
}
export function underWay(leave: Request, person: Person, except?: Request) {
  const request = requestsOf(person).find(
    each => each.id !== except?.id && each.kind in changes && each.state in open && isAbout(each, leave),
  )
  return (
    request && `${changes[request.kind]} desta licença ${open[request.state]}: solicitação nº ${request.id}.`
  )
}

/** The days of a leave for a child. A mother who has told of a stay in hospital needn't ask for its days once more. */
export function daysOf(leave: Request) {
  const start = dateOf(leave, 'DTPARAD')
  const more = leave.kind === MATERNITY && said(leave, 'QXHOUINT') ? dateOf(leave, 'QXDTFININT') : ''
  return { start, end: lastOf(start, DAYS[leave.kind]! + daysFrom(start, more)) }
}
/** What becomes of the vacations, for the message about a leave. */
export function vacationsAfter(leave: Request, days: Period) {
  const link = linkIn(leave)!
  const told = toldPutOff(link, days)
  return told && `${told} <a href="/mirtal/${underLink(link, 'FeriasServidor')}">Ver minhas férias</a>.`
}
/** A granted leave is an absence. */
export function grant(leave: Request) {
  putOff(linkIn(leave)!, daysOf(leave))
  absences.add(leave.link, { group: 'FILHO', ...daysOf(leave), request: leave.id })
}

/** The days between the birth and the last one in hospital come on top, however often they are granted. */
export function extended(leave: Request, days: number) {
  const absence = absenceOf(leave)
  if (!absence) return
  const end = lastOf(absence.start, DAYS[leave.kind]! + days)
  return { ...absence, end: latestOf(absence.end, end) }
}
export function extend(leave: Request, days: number) {
  const absence = extended(leave, days)
  if (!absence) return
  putOff(linkIn(leave)!, absence)
  absences.change(leave.link, absence)
}
