import { daysBetween, earliestOf, inYears, latestOf } from '../../../src/app/text/days.ts'
import { emDias, formatDate, formatPeriod } from '../../../src/app/text/formats.ts'
import { CalculaDataFim } from '../../../src/areas/interns/recess.ts'
import {
  GetRecessosEstatisticasResponseRec,
  GetRecessosPeriodosAquisitivosResponseRec,
  type PostEstagiarioSolicitacaoRecessoRestRequestRec,
  RecessoRec,
} from '../../../src/areas/interns/records.ts'
import { countAsAway, lastOf, refuseTaken } from '../../people/absences.ts'
import { lastDayOf } from '../../people/last-day.ts'
import { servedUntil } from '../../people/link-facts.ts'
import type { Link } from '../../people/people.ts'
import { refuse } from '../../runtime/answer.ts'
import { inDays, today } from '../../runtime/clock.ts'
import { collection } from '../../runtime/store.ts'

/** Twelve months of internship bring so many days. */
export const DAYS = 30
interface Recess {
  /** The year of the internship that has brought it; the first is 1. */
  period: number
  start: string
  end: string
}
/** By registration. */
const recesses = collection<Recess>('recesso')
countAsAway(({ registration }) =>
  recesses.of(registration).map(({ start, end }) => ({ start, end, reason: 'Recesso do estágio' })),
)

const daysOf = ({ start, end }: { start: string; end: string }) => daysBetween(start, end) + 1
const sorted = (link: Link, period?: number) =>
  recesses
    .of(link.registration)
    .filter(recess => !period || recess.period === period)
    .sort((one, other) => one.start.localeCompare(other.start))

const asRecess = ({ start, end }: Recess) =>
  RecessoRec({
    DataInicio: start,
    DataFim: end,
    NumeroDias: daysOf({ start, end }),
    Situacao: end < today() ? 'Usufruído' : start <= today() ? 'Em recesso' : 'Programado',
    IsPodeAlterar: start > today(),
  })

/** How many days can still be taken up to a last one. A recess begins tomorrow at the earliest. */
const freeUntil = (link: Link, last: string) =>
  sorted(link)
    .map(({ start, end }) => ({ start: latestOf(start, inDays(1)), end: earliestOf(end, last) }))
    .filter(({ start, end }) => start <= end)
    .reduce((free, taken) => free - daysOf(taken), daysBetween(today(), last))

function periodOf(link: Link, Id: number) {
  const DataInicio = inYears(link.since, Id - 1)
  const all = sorted(link, Id)
  const DataLimite = earliestOf(lastOf(inYears(DataInicio, 2), 0), lastDayOf(link))
  const left = DAYS - all.reduce((sum, recess) => sum + daysOf(recess), 0)
  return GetRecessosPeriodosAquisitivosResponseRec({
    Id,
    DataInicio,
    DataFim: lastOf(inYears(DataInicio, 1), 0),
    DataLimite,
    DiasDireito: DAYS,
    DiasDisponiveis: Math.max(0, Math.min(left, freeUntil(link, DataLimite))),
    Recessos: all.map(asRecess),
  })
}
/** The present year of the internship, or its last one, and the one before, whose days may still be taken. */
export function periodsOf(link: Link) {
  let year = 1
  while (inYears(link.since, year) <= servedUntil(link)) year++
  return [year - 1, year].filter(each => each > 0).map(each => periodOf(link, each))
}

export function totalsOf(link: Link) {
  const periods = periodsOf(link)
  const recesses = periods.flatMap(({ Recessos }) => Recessos)
  const sum = (days: number[]) => days.reduce((sum, each) => sum + each, 0)
  const all = sum(recesses.map(({ NumeroDias }) => NumeroDias))
  const taken = sum(
    recesses
      .filter(({ DataInicio }) => DataInicio <= today())
      .map(({ DataInicio: start, DataFim }) => daysOf({ start, end: earliestOf(DataFim, today()) })),
  )
  return GetRecessosEstatisticasResponseRec({
    DiasDireito: periods.length * DAYS,
    DiasProgramados: all - taken,
    DiasUsufruidos: taken,
    // Near the end of the internship, two years' days would fall on the same ones.
    DiasDisponiveis: Math.min(
      sum(periods.map(({ DiasDisponiveis }) => DiasDisponiveis)),
      Math.max(0, freeUntil(link, latestOf(...periods.map(({ DataLimite }) => DataLimite)))),
    ),
  })
}
/** The recess under way, or the next. */
export const nextRecess = (link: Link) => {
  const next = sorted(link).find(({ end }) => end >= today())
  return next && asRecess(next)
}

/** What the end of the internship does to the recesses, for the message about it. */
export const toldEnd = (registration: string, last: string) =>
  recesses
    .of(registration)
    .filter(({ end }) => end > last)
    .map(
      ({ start, end }) =>
        `Seu recesso de ${formatPeriod(start, end)} ${start > last ? 'foi cancelado' : `termina em ${formatDate(last)}`}, com o estágio.`,
    )
    .join(' ')

/** Nobody is in recess after the last day of the internship. */
export function endRecesses(registration: string, last: string) {
  for (const recess of recesses.of(registration))
    if (recess.start > last) recesses.delete(recess.id)
    else if (recess.end > last) recesses.change(registration, { ...recess, end: last })
}

const CHANGED = 'Este recesso mudou desde que você abriu a tela. Confira como ele está agora.'
/** The recess that stood on the screen under this number, with these dates. */
function meant(link: Link, { IdPeriodo, NumeroRecesso, DataInicioAtual, DataFimAtual }: Request) {
  const found = sorted(link, IdPeriodo)[NumeroRecesso - 1]
  if (!found || found.start !== DataInicioAtual || found.end !== DataFimAtual) return refuse(CHANGED)
  if (found.start <= today()) return refuse('Este recesso já começou e não muda mais.')
  return found
}
type Request = PostEstagiarioSolicitacaoRecessoRestRequestRec

export function changeRecess(link: Link, request: Request) {
  const { Tipo, IdPeriodo, DataInicio, NumeroDias } = request
  const period =
    periodsOf(link).find(({ Id }) => Id === IdPeriodo) ?? refuse('Este período não tem mais recesso.')
  const DataFim = CalculaDataFim(DataInicio, NumeroDias)
  const wanted = { period: IdPeriodo, start: DataInicio, end: DataFim }
  const old = Tipo === 'PROGRAMAR' ? undefined : meant(link, request)
  if (Tipo === 'CANCELAR') {
    recesses.delete(old!.id)
    return 'Recesso cancelado.'
  }
  if (!DataFim) refuse('Informe o primeiro dia e quantos dias.')
  if (DataInicio <= today()) refuse('Escolha um dia a partir de amanhã.')
  if (DataFim > period.DataLimite)
    refuse(`O recesso deste período termina até ${formatDate(period.DataLimite)}.`)
  const left = period.DiasDisponiveis + (old ? daysOf(old) : 0)
  if (NumeroDias > left) refuse(`Este período tem só ${emDias(left)} para programar.`)
  refuseTaken(link, wanted, ({ start, end }) => start !== old?.start || end !== old.end)
  if (old) recesses.change(link.registration, { ...old, ...wanted })
  else recesses.add(link.registration, wanted)
  return old ? 'Recesso alterado.' : 'Recesso programado.'
}
