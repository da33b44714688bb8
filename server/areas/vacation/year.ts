import type { ParcelaDeGravacaoAuxRec } from '../../../src/areas/vacation/records.ts'
import type { Link } from '../../people/people.ts'
import { collection, type Kept } from '../../runtime/store.ts'

/** One vacation year of an employment link, as it was planned and approved; what time makes of it is derived. */
export interface Year {
  Ano: number
  /** The last day on which it may be taken. */
  until: string
  /** The last change was refused, and why; or no leader had decided when it would have begun. */
  refused?: boolean
  reason?: string
  undecided?: boolean
  /** When the last change was asked for, and the plan that holds until it is decided. */
  asked?: { at: string; before: ParcelaDeGravacaoAuxRec[] }
  /** The last decision, and when what it was about had been asked for. */
  decided?: { at: string; isGranted: boolean }
  /** "S" is asked for; any other situation is approved. */
  Parcelas: ParcelaDeGravacaoAuxRec[]
}
export const years = collection<Year>('vacation')
export const storeYear = ({ registration }: Link, year: Year | Kept<Year>) =>
  'id' in year ? years.change(registration, year) : years.add(registration, year)

const SITUATIONS = {
  N: 'Não programada',
  S: 'Aguardando homologação',
  H: 'Homologada',
  E: 'Em andamento',
  G: 'Concluída',
} as const
type Code = keyof typeof SITUATIONS
export const situation = (Codigo: Code) => ({ Codigo, Descricao: SITUATIONS[Codigo] })

export const emptyYear = (Ano: number): Year => ({ Ano, until: `${Ano}-12-31`, Parcelas: [] })

/** A year of work gives teachers more days than others. */
export const VACATION_DAYS = { teachers: 45, others: 30 }
export const daysOf = ({ post }: Link) => VACATION_DAYS[post.startsWith('Professor') ? 'teachers' : 'others']
/** How many of them can be sold. */
export const allowanceOf = (link: Link) => (daysOf(link) === VACATION_DAYS.others ? 10 : 0)
/** In how many parts they can be taken. */
export const INSTALMENTS = 3

/** Elsewhere the personnel unit schedules the vacation. */
export const scheduledOnline = ({ status, unit }: Link) => status === 'Ativo' && unit.acronym !== 'COPAG'

export const isApproved = ({ SituacaoParcela }: ParcelaDeGravacaoAuxRec) => SituacaoParcela.Codigo !== 'S'
/** The instalments that hold, whatever else is asked for. */
export const inForce = ({ asked, Parcelas }: Year) => asked?.before ?? Parcelas.filter(isApproved)

/** Approves what was asked for in a year, or has the plan before it hold again. */
export function decide(link: Link, year: Kept<Year>, isGranted: boolean, reason = '', undecided = false) {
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
      : { Parcelas: inForce(year), refused: true, reason, undecided }),
  }) as Kept<Year>
}
/** The days that somebody has asked for, one instalment a line. */
export const askedDays = ({ Parcelas }: Year) =>
  Parcelas.filter(each => !isApproved(each))
    .map(({ DataInicio, DataFim }) => `De ${DataInicio} a ${DataFim}.`)
    .join('\n')

/** What holds while a change of it waits, of all that it would change. */
export const holdsUntilDecided = ({ asked, Parcelas }: Year) =>
  (asked?.before ?? []).filter(
    old => !Parcelas.some(each => isApproved(each) && each.DataInicio === old.DataInicio),
  )

/** What became of a change that wasn't approved. */
export function refusedMessage({ Ano, reason, undecided, Parcelas }: Year) {
  const what = `a ${Parcelas.length ? 'mudança' : 'programação'} das férias de ${Ano}`
  return [
    undecided ? `Sua chefia não decidiu a tempo sobre ${what}.` : `Sua chefia recusou ${what}.`,
    Parcelas.length ? 'Vale a programação anterior.' : 'Escolha outros dias.',
    ...(reason ? [`Motivo: ${reason}`] : []),
  ].join(' ')
}
