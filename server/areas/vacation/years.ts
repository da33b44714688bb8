import { daysAfter, earliestOf, latestOf } from '../../../src/app/text/days.ts'
import { formatPeriod } from '../../../src/app/text/formats.ts'
import { diasOcupados } from '../../../src/areas/leave/days.ts'
import type { ParcelaDeGravacaoAuxRec } from '../../../src/areas/vacation/records.ts'
import { periodo } from '../../../src/areas/vacation/vacation.ts'
import { absenceGroups, absences, countAsAway, VACATION } from '../../people/absences.ts'
import { nameOf } from '../../people/cadastro.ts'
import { everybody, ownerOf } from '../../people/colleagues.ts'
import { writeTo } from '../../people/inbox.ts'
import type { Link } from '../../people/people.ts'
import { inTeamOf, isLed, leadersOf } from '../../people/team.ts'
import { whenDue } from '../../runtime/answer.ts'
import { at, inDays, isDue, today } from '../../runtime/clock.ts'
import { type Kept, together } from '../../runtime/store.ts'
import {
  allowanceOf,
  askedDays,
  daysOf,
  decide,
  emptyYear,
  holdsUntilDecided,
  inForce,
  isApproved,
  refusedMessage,
  situation,
  type Year,
  years,
} from './year.ts'

export const thisYear = () => Number(today().slice(0, 4))

/** An approved instalment begins and ends by itself. */
function situationNow(parcela: ParcelaDeGravacaoAuxRec) {
  const { inicio, fim } = periodo(parcela)!
  if (parcela.SituacaoParcela.Codigo === 'S') return 'S'
  return fim < today() ? 'G' : inicio <= today() ? 'E' : 'H'
}
const inOrder = (a: ParcelaDeGravacaoAuxRec, b: ParcelaDeGravacaoAuxRec) =>
  periodo(a)!.inicio < periodo(b)!.inicio ? -1 : 1

/** How many days ahead people have an answer to what they had planned when the story began. */
export const ANSWERED_AHEAD = 60
/** The first of the days that would change. */
const firstChange = (year: Year) =>
  earliestOf(
    ...[...year.Parcelas.filter(each => !isApproved(each)), ...holdsUntilDecided(year)].map(
      each => periodo(each)!.inicio,
    ),
  )
/** Since somebody asked for days, a leave may have been granted for them. */
function leaveIn({ registration }: Link, { Parcelas }: Year) {
  const asked = Parcelas.filter(each => !isApproved(each)).map(each => periodo(each)!)
  const leave = absences
    .of(registration)
    .find(({ start, end }) => asked.some(({ inicio, fim }) => inicio <= end && start <= fim))
  return (
    leave && diasOcupados({ DataInicio: leave.start, DataFim: leave.end, Motivo: absenceGroups[leave.group] })
  )
}
/** Where no leader is among the people here, the administration approves. What a leader leaves too long comes to nothing. */
const decided = (link: Link) => (year: Kept<Year>) => {
  const { asked, Parcelas } = year
  if (!asked && Parcelas.every(isApproved)) return year
  const first = firstChange(year)
  if (!isLed(link)) {
    if (!(asked ? isDue(asked.at) : first <= inDays(ANSWERED_AHEAD))) return year
    const when = asked?.at ?? `${daysAfter(first, -ANSWERED_AHEAD)}T00:00:00`
    const taken = leaveIn(link, year)
    return at(when, () => tellDecision(link, year, !taken, taken))
  }
  return first <= today() ? at(`${first}T00:00:00`, () => leaveUndecided(link, year)) : year
}

/** Decides what was asked for, and tells the servant. */
export function tellDecision(link: Link, year: Kept<Year>, isGranted: boolean, reason = '') {
  const { Ano } = year
  return together(() => {
    writeTo(ownerOf(link.registration)!, {
      from: 'Férias',
      subject: `Férias de ${Ano}: programação ${isGranted ? 'homologada' : 'recusada'}`,
      text: [
        isGranted ? 'Sua chefia homologou estes dias:' : 'Sua chefia recusou estes dias:',
        askedDays(year),
        ...(reason ? [`${isGranted ? 'Observação' : 'Motivo'}: ${reason}`] : []),
      ].join('\n\n'),
      leadsTo: ['FeriasServidor', 'Ver minhas férias'],
      link,
    })
    return decide(link, year, isGranted, reason)
  })
}

/** Both hear that no decision has come. */
function leaveUndecided(link: Link, year: Kept<Year>) {
  const { Ano } = year
  const owner = ownerOf(link.registration)!
  const days = askedDays(year)
  return together(() => {
    const left = decide(link, year, false, '', true)
    writeTo(owner, {
      from: 'Férias',
      subject: `Férias de ${Ano}: pedido sem decisão`,
      text: `${refusedMessage(left)}\n\nVocê tinha pedido estes dias:\n\n${days}`,
      leadsTo: ['FeriasServidor', 'Ver minhas férias'],
      link,
    })
    for (const leader of leadersOf(link))
      writeTo(leader, {
        from: 'Férias',
        subject: `Férias de ${nameOf(owner)}: pedido sem decisão`,
        text: `O pedido de férias de ${Ano} ficou sem a sua decisão até o primeiro dia, e não vale mais:\n\n${days}`,
        leadsTo: [inTeamOf(leader, link, 'AcompanharFerias'), 'Ver as férias da equipe'],
      })
    return left
  })
}
/** The day on which all of them were last looked at: only another one can leave something undecided. */
let lookedAt = ''
whenDue(person => {
  const isNewDay = lookedAt !== today()
  lookedAt = today()
  for (const link of (isNewDay ? everybody : [person]).flatMap(({ links }) => links))
    years.of(link.registration).forEach(decided(link))
})

/** All approved instalments, the earliest first, each with its first day and the year of work that it is for. */
export const approvedOf = (link: Link) =>
  years
    .of(link.registration)
    .map(decided(link))
    .flatMap(year => inForce(year).map(each => ({ ...each, Ano: year.Ano, start: periodo(each)!.inicio })))
    .sort((a, b) => a.start.localeCompare(b.start))

/** Nobody loses a vacation: what no longer fits into its year may be taken in the next. */
function untilOf(link: Link, { until, Parcelas }: Year) {
  const sold = Parcelas.some(({ AbonoPecuniario }) => AbonoPecuniario) ? allowanceOf(link) : 0
  const left = Parcelas.reduce((days, { NumeroDias }) => days - NumeroDias, daysOf(link) - sold)
  return left > 0 ? latestOf(until, `${inDays(left).slice(0, 4)}-12-31`) : until
}

/** All years of a link up to the next one, newest first, as they stand today. */
export function yearsOf(link: Link) {
  if (link.status !== 'Ativo') return []
  const stored = years.of(link.registration).map(decided(link))
  const next = thisYear() + 1
  for (let Ano = (stored.at(-1)?.Ano ?? next - 1) + 1; Ano <= next; Ano++)
    stored.push(years.add(link.registration, emptyYear(Ano)))

  return stored
    .map(year => {
      const until = untilOf(link, year)
      const Parcelas = year.Parcelas.toSorted(inOrder).map(parcela => ({
        ...parcela,
        SituacaoParcela: situation(situationNow(parcela)),
      }))
      const codes = Parcelas.map(parcela => parcela.SituacaoParcela.Codigo)
      const { Codigo, Descricao } = situation(
        (['S', 'E', 'H', 'G'] as const).find(code => codes.includes(code)) ?? 'N',
      )
      return {
        ...year,
        until,
        Parcelas,
        CodigoSituacaoFerias: Codigo,
        DescricaoSituacaoFerias: Descricao,
        current: until >= today(),
      }
    })
    .sort((a, b) => b.Ano - a.Ano)
}

countAsAway(link =>
  yearsOf(link)
    .flatMap(inForce)
    .map(parcela => {
      const { inicio, fim } = periodo(parcela)!
      return { start: inicio, end: fim, reason: VACATION }
    }),
)

/** What the servant should know of the years that still run. */
export const messagesOf = (link: Link) =>
  yearsOf(link)
    .filter(year => year.current)
    .flatMap(year => {
      const { Ano, refused, Parcelas } = year
      const holds = holdsUntilDecided(year).map(each => formatPeriod(each.DataInicio, each.DataFim))
      const rest = Parcelas.find(
        ({ NumeroParcela, SituacaoParcela }) => NumeroParcela.includes('.') && SituacaoParcela.Codigo === 'H',
      )
      return [
        refused && refusedMessage(year),
        holds.length > 0 &&
          `Sua chefia ainda não decidiu sobre a mudança das férias de ${Ano}. Até lá, valem os dias já homologados: ${holds.join('; ')}.`,
        rest &&
          `Suas férias de ${Ano} foram interrompidas por necessidade do serviço e continuam em ${rest.DataInicio}.`,
      ]
    })
    .filter(text => typeof text === 'string')
