import { formatDate } from '../../../src/app/text/formats.ts'
import { codigosDe, lerAviso } from '../../../src/areas/absence/notice.ts'
import type { StoredRequest } from '../../filing/store.ts'
import { byName } from '../../people/people.ts'
import { inDays, isoDate } from '../../runtime/clock.ts'
import { collection, seed } from '../../runtime/store.ts'
import { tiposDeAfastamento } from './tables.ts'

/** An absence as the personnel system holds it, owned by its registration. */
interface Absence {
  group: keyof typeof groups
  start: string
  end: string
}
const groups = {
  SAUDE: 'Licença para tratamento de saúde',
  CONCESSAO: 'Ausências justificadas',
  CAPACITACAO: 'Licença para capacitação',
  PARTICULAR: 'Licença para assuntos particulares',
}
const absences = collection<Absence>('afastamento')

const DAY = 86_400_000
const daysOf = ({ start, end }: Absence) => Math.round((Date.parse(end) - Date.parse(start)) / DAY) + 1

export const gruposDe = (registration: string) =>
  Object.entries(groups)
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

/** A notice that was granted becomes an absence, of as many days as its type gives. */
export function conceder({ kind, metadata, link }: StoredRequest) {
  const { DataInicio, DataFim } = lerAviso(kind, metadata)
  const days = tiposDeAfastamento.find(({ Mnemonico }) => Mnemonico === kind)!.DiasAfastamento
  const end = codigosDe[kind]!.fim
    ? DataFim
    : isoDate(new Date(Date.parse(`${DataInicio}T12:00`) + (days - 1) * DAY))
  absences.add(link, { group: 'CONCESSAO', start: DataInicio, end })
}

seed('afastamentos', () => {
  const samples: [string, keyof typeof groups, number, number][] = [
    ['Marina', 'SAUDE', 95, 5],
    ['Marina', 'SAUDE', 410, 12],
    ['Marina', 'CONCESSAO', 131, 1],
    ['Marina', 'CAPACITACAO', 700, 30],
    ['Sérgio', 'PARTICULAR', 500, 60],
    ['Paulo', 'SAUDE', 40, 3],
  ]
  for (const [name, group, ago, days] of samples) {
    const person = byName(name)!
    absences.add(person.links[0]!.registration, { group, start: inDays(-ago), end: inDays(days - 1 - ago) })
  }
})
