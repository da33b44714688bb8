import { typedDate } from '../../../src/app/text/validation.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { type Request, requestsOf } from '../../filing/store.ts'
import { absences, lastOf } from '../../people/absences.ts'
import type { Person } from '../../people/people.ts'

export const MATERNITY = 'QXLICGES'
/** How long a leave lasts. */
const DAYS: Record<string, number> = { [MATERNITY]: 120, QXLICADO: 120, QXLICPAT: 5 }

export const textOf = ({ metadata }: Request, code: string) => getValorItem(metadata, code)
export const dateOf = (request: Request, code: string) => typedDate(textOf(request, code))
const isGranted = ({ state }: Request) => state.startsWith('DEFERIDO')

/** Closings and extensions name the leave that they are about. */
const about = (leave: Request, kind: string, all: Request[]) =>
  all.some(each => each.kind === kind && isGranted(each) && textOf(each, 'QXCODREQLIC') === String(leave.id))

/** The granted maternity leaves that nobody has closed, the newest first. */
export function openLeavesOf(person: Person) {
  const all = requestsOf(person)
  return all.filter(each => each.kind === MATERNITY && isGranted(each) && !about(each, 'QXENCLICGES', all))
}

const absenceOf = (leave: Request) => absences.of(leave.link).find(({ request }) => request === leave.id)
export const asLicenca = (leave: Request) => ({
  CodigoRequerimento: String(leave.id),
  DataNascimento: dateOf(leave, 'DTPARAD'),
  DataFim: absenceOf(leave)?.end ?? '',
})

/** A granted leave is an absence. */
export function grant(leave: Request) {
  const start = dateOf(leave, 'DTPARAD')
  const end = lastOf(start, DAYS[leave.kind]!)
  absences.add(leave.link, { group: 'FILHO', start, end, request: leave.id })
}

/** The days between the birth and the last one in hospital come on top, however often they are granted. */
export function extend(leave: Request, days: number) {
  const absence = absenceOf(leave)
  if (!absence) return
  const end = lastOf(absence.start, DAYS[leave.kind]! + days)
  absences.change(leave.link, { ...absence, end: [absence.end, end].sort()[1]! })
}
