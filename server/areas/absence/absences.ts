import { daysBetween } from '../../../src/app/text/days.ts'
import { formatDate } from '../../../src/app/text/formats.ts'
import { codigosDe, lerAviso } from '../../../src/areas/absence/notice.ts'
import type { Request } from '../../filing/store.ts'
import { type Absence, absenceGroups, absences, lastOf } from '../../people/absences.ts'
import { tiposDeAfastamento } from './tables.ts'

const daysOf = ({ start, end }: Absence) => daysBetween(start, end) + 1

export const gruposDe = (registration: string) =>
  Object.entries(absenceGroups)
    .map(([Codigo, Descricao]) => ({
      Codigo,
      Descricao,
      Ocorrencias: absences
        .of(registration)
        .filter(({ group }) => group === Codigo)
        .sort((one, other) => other.start.localeCompare(one.start))
        .map(absence => ({
          DataInicio: formatDate(absence.start),
          DataFim: formatDate(absence.end),
          NumeroDias: String(daysOf(absence)),
          IncideAposentadoria: Codigo !== 'PARTICULAR',
        })),
    }))
    .filter(({ Ocorrencias }) => Ocorrencias.length)

/** The days of a notice: as many as its type gives. */
export function diasDe({ kind, metadata }: Request) {
  const { DataInicio: start, DataFim } = lerAviso(kind, metadata)
  const days = tiposDeAfastamento.find(({ Mnemonico }) => Mnemonico === kind)!.DiasAfastamento
  return { start, end: codigosDe[kind]!.fim ? DataFim : lastOf(start, days) }
}
/** A notice that was granted becomes an absence. */
export const conceder = (notice: Request) =>
  absences.add(notice.link, { group: 'CONCESSAO', ...diasDe(notice), request: notice.id })
