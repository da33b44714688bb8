import type { ParcelaDeGravacaoAuxRec } from '../../../src/areas/vacation/records.ts'
import { periodo } from '../../../src/areas/vacation/vacation.ts'
import { countAsAway, VACATION } from '../../people/absences.ts'
import type { Link } from '../../people/people.ts'
import { isLed } from '../../people/team.ts'
import { inDays, isDue, today } from '../../runtime/clock.ts'
import { collection, type Kept } from '../../runtime/store.ts'

/** One vacation year of an employment link, as it was planned and approved; what time makes of it is derived. */
export interface Year {
  Ano: number
  /** The last day on which it may be taken. */
  until: string
  /** The leader refused the last change, and why. */
  refused?: boolean
  reason?: string
  /** When the last change was asked for, and the plan that holds until it is decided. */
  asked?: { at: string; before: ParcelaDeGravacaoAuxRec[] }
  /** The last decision, and when what it was about had been asked for. */
  decided?: { at: string; isGranted: boolean }
  /** "S" is asked for; any other situation is approved. */
  Parcelas: ParcelaDeGravacaoAuxRec[]
}
const years = collection<Year>('vacation')
export const storeYear = ({ registration }: Link, year: Year | Kept<Year>) =>
  'id' in year ? years.change(registration, year) : years.add(registration, year)

const SITUATIONS = {
  N: 'Não programada',
  S: 'Aguardando homologação',
  H: 'Homologada',
  E: 'Em gozo',
  G: 'Gozada',
} as const
type Code = keyof typeof SITUATIONS
export const situation = (Codigo: Code) => ({ Codigo, Descricao: SITUATIONS[Codigo] })

/** An approved instalment begins and ends by itself. */
function situationNow(parcela: ParcelaDeGravacaoAuxRec): Code {
  const { inicio, fim } = periodo(parcela)!
  if (parcela.SituacaoParcela.Codigo === 'S') return 'S'
  return fim < today() ? 'G' : inicio <= today() ? 'E' : 'H'
}
const inOrder = (a: ParcelaDeGravacaoAuxRec, b: ParcelaDeGravacaoAuxRec) =>
  periodo(a)!.inicio < periodo(b)!.inicio ? -1 : 1

export const thisYear = () => Number(today().slice(0, 4))
export const emptyYear = (Ano: number): Year => ({ Ano, until: `${Ano}-12-31`, Parcelas: [] })

/** A year of work gives teachers more days than others. */
export const VACATION_DAYS = { teachers: 45, others: 30 }
export const daysOf = ({ post }: Link) => VACATION_DAYS[post.startsWith('Professor') ? 'teachers' : 'others']
/** In how many parts they can be taken. */
export const INSTALMENTS = 3

/** Elsewhere the personnel unit schedules the vacation. */
export const scheduledOnline = ({ status, unit }: Link) => status === 'Ativo' && unit.acronym !== 'COPAG'

const isApproved = ({ SituacaoParcela }: ParcelaDeGravacaoAuxRec) => SituacaoParcela.Codigo !== 'S'
/** The instalments that hold, whatever else is asked for. */
export const inForce = ({ asked, Parcelas }: Year) => asked?.before ?? Parcelas.filter(isApproved)

/** Approves what was asked for in a year, or has the plan before it hold again. */
export function decide(link: Link, year: Kept<Year>, isGranted: boolean, reason = '') {
  const { id, Ano, until, Parcelas, asked } = year
  return storeYear(link, {
    id,
    Ano,
    until,
    decided: { at: asked?.at ?? '', isGranted },
    ...(isGranted
      ? {
          Parcelas: Parcelas.map(each =>
            isApproved(each) ? each : { ...each, SituacaoParcela: situation('H') },
          ),
        }
      : { Parcelas: inForce(year), refused: true, reason }),
  }) as Kept<Year>
}
/** How many days ahead people have an answer to what they had planned when the story began. */
export const ANSWERED_AHEAD = 60
/** Whether one of the days that would change is at most so far away. */
const isWithin = ({ asked, Parcelas }: Year, days: number) =>
  [
    ...Parcelas.filter(each => !isApproved(each)),
    ...(asked?.before.filter(each => !Parcelas.some(({ DataInicio }) => DataInicio === each.DataInicio)) ??
      []),
  ].some(each => periodo(each)!.inicio <= inDays(days))
/** Where no leader is among the people here, the administration approves. What a leader leaves too long comes to nothing. */
const decided = (link: Link) => (year: Kept<Year>) => {
  const { asked, Parcelas } = year
  if (!asked && Parcelas.every(isApproved)) return year
  if (!isLed(link))
    return (asked ? isDue(asked.at) : isWithin(year, ANSWERED_AHEAD)) ? decide(link, year, true) : year
  return isWithin(year, 0) ? decide(link, year, false, 'O período começou antes da decisão.') : year
}

/** All approved instalments, the earliest first, each with its first day and the year of work that it is for. */
export const approvedOf = (link: Link) =>
  years
    .of(link.registration)
    .map(decided(link))
    .flatMap(year => inForce(year).map(each => ({ ...each, Ano: year.Ano, start: periodo(each)!.inicio })))
    .sort((a, b) => a.start.localeCompare(b.start))

/** All years of a link up to the next one, newest first, as they stand today. */
export function yearsOf(link: Link) {
  if (link.status !== 'Ativo') return []
  const stored = years.of(link.registration).map(decided(link))
  const next = thisYear() + 1
  for (let Ano = (stored.at(-1)?.Ano ?? next - 1) + 1; Ano <= next; Ano++)
    stored.push(years.add(link.registration, emptyYear(Ano)))

  return stored
    .map(year => {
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
        Parcelas,
        CodigoSituacaoFerias: Codigo,
        DescricaoSituacaoFerias: Descricao,
        current: year.until >= today(),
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
      const rest = Parcelas.find(
        ({ NumeroParcela, SituacaoParcela }) => NumeroParcela.includes('.') && SituacaoParcela.Codigo === 'H',
      )
      return [
        refused && refusedMessage(year),
        rest &&
          `Suas férias de ${Ano} foram interrompidas por necessidade do serviço e continuam em ${rest.DataInicio}.`,
      ]
    })
    .filter(text => typeof text === 'string')
export const refusedMessage = ({ Ano, reason, Parcelas }: Year) =>
  [
    Parcelas.length
      ? `Sua chefia recusou a mudança das férias de ${Ano}. Vale a programação anterior.`
      : `Sua chefia recusou a programação das férias de ${Ano}. Escolha outros dias.`,
    ...(reason ? [`Motivo: ${reason}`] : []),
  ].join(' ')
