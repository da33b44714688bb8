import type { Agency, Person } from '../../../people/people.ts'
import { collection } from '../../../runtime/store.ts'

/** What the administration publishes: a notice with its opportunities. Days are ISO dates; texts are HTML. */
export interface Opportunity {
  id: string
  name: string
  summary: string
  tasks: string
  places: number
  /** By name, as the talent bank knows them. */
  areas: string[]
  competences: string[]
  knowledge: string[]
  /** The least schooling, by the number of its level. */
  schooling: number
  languages?: [name: string, listening: string, speaking: string, writing: string, reading: string][]
  formations?: string[]
  certifications?: string[]
  courses?: string[]
  experiences?: string[]
}
export interface Notice {
  title: string
  agency: Agency
  city: string
  movement: string
  programme: string
  published: string
  closes: string
  preamble: string
  unit: string
  legal: string
  about: string
  opportunities: Opportunity[]
}
export const notices = collection<Notice>('edital', 100)

export const movements = {
  FORCA: 'Composição da força de trabalho',
  CESSAO: 'Cessão',
  FUNCAO: 'Função comissionada',
  TEMP: 'Contrato temporário',
}
export const programmes = {
  PRES: 'Presencial',
  PARC: 'Teletrabalho parcial',
  INT: 'Teletrabalho integral',
}

/** Who applied to what: one application for each person and opportunity. */
interface Application {
  notice: number
  opportunity: string
  documents: { document: number; type: number; description: string; sent: string }[]
}
export const applications = collection<Application>('candidatura', 8100)
export const applicationOf = ({ cpf }: Person, notice: number, opportunity: string) =>
  applications.of(cpf).find(one => one.notice === notice && one.opportunity === opportunity)
