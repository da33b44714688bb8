import { latestOf } from '../../src/app/text/days.ts'
import { TipoProgramaGestaoItemRec } from '../../src/records/people/programme.ts'
import { today } from '../runtime/clock.ts'
import { collection } from '../runtime/store.ts'
import { hasLeft } from './last-day.ts'
import { agencies, type Link } from './people.ts'

/** The ways of working in the management programme, by their codes. */
export const modalities: Record<number, string> = {
  1: 'Presencial',
  2: 'Teletrabalho parcial',
  3: 'Teletrabalho integral',
}
export const programmeTypes = Object.entries(modalities).map(([code, name]) =>
  TipoProgramaGestaoItemRec({
    Situacao: 'Ativo',
    CodigoTipoModalidadePgd: Number(code),
    NomeTipoModalidadePgd: name,
  }),
)
interface Participation {
  /** A modality's code; 0 for whoever doesn't take part. */
  modality: number
  since: string
}
/** By registration. */
const participations = collection<Participation>('programa de gestão')

/** How somebody takes part; nothing where nobody has told yet. Nobody does who has left. */
export function participationOf(link: Link): Participation | undefined {
  const { registration, agency, status, since } = link
  if (hasLeft(link)) return { modality: 0, since: '' }
  const [told] = participations.of(registration)
  if (told) return told
  if (agency !== agencies.map || status !== 'Ativo') return { modality: 0, since: '' }
  // Of a few it was forgotten to tell.
  if (registration.endsWith('3')) return
  return { modality: 2, since: latestOf('2024-02-01', since) }
}

export function participate({ registration }: Link, modality: number) {
  const [before] = participations.of(registration)
  const now = { modality, since: modality ? today() : '' }
  if (!before) participations.add(registration, now)
  else if (before.modality !== modality) participations.change(registration, { ...now, id: before.id })
}
