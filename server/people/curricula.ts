import { CriarCurriculo } from '../../src/app/onboarding/contract.ts'
import type { Preenchimento } from '../../src/app/onboarding/filled.ts'
import {
  type BancoTalentosAreaAtuacaoRec,
  type BancoTalentosCompetenciaTecnicaRec,
  type BancoTalentosConhecimentoTecnicoRec,
  type BancoTalentosIdiomaRec,
  BancoTalentosPreferenciasRestRec,
  type BancoTalentosSelosRestRec,
  type CapacitacoItemRec,
  type CertificacaoItemRec,
  dadosUsuarioExternoRec,
  type ExperienciaProfissionaiItemRec,
  type FormacoesAcademicaItemRec,
} from '../../src/records/people/curriculum.ts'
import { answerAction, refuse } from '../runtime/answer.ts'
import { isoDateTime, now } from '../runtime/clock.ts'
import { collection } from '../runtime/store.ts'
import type { Person } from './people.ts'

/** Curricula of the talent bank: a person has one or none. */
interface Curriculum {
  created: string
  modified: string
  summary: string
  preferences: BancoTalentosPreferenciasRestRec
  /** How agencies reach the person, where they want to be reached elsewhere than the administration does. */
  contact: dadosUsuarioExternoRec
  /** Registrations that it doesn't show. */
  hiddenLinks: string[]
  noExperience: boolean
}
const curricula = collection<Partial<Curriculum>>('curriculo', 5200)

/** What it lists. */
export interface Entries {
  interests: BancoTalentosAreaAtuacaoRec
  languages: BancoTalentosIdiomaRec
  competences: BancoTalentosCompetenciaTecnicaRec
  knowledge: BancoTalentosConhecimentoTecnicoRec
  formations: FormacoesAcademicaItemRec
  courses: CapacitacoItemRec
  certifications: CertificacaoItemRec
  badges: BancoTalentosSelosRestRec
  /** `origin` names the part of the functional history from which it was taken. */
  experiences: ExperienciaProfissionaiItemRec & { origin?: string }
}
type List = keyof Entries
const entries = collection<{ list: List; entry: object }>('curriculo-item')

export function curriculumOf({ cpf }: Person) {
  const [kept] = curricula.of(cpf)
  return (
    kept && {
      created: '',
      modified: kept.created ?? '',
      summary: '',
      preferences: BancoTalentosPreferenciasRestRec({
        ExibeContato: true,
        ExibeLinkedin: true,
        ExibeBlog: true,
      }),
      contact: dadosUsuarioExternoRec(),
      hiddenLinks: [],
      noExperience: false,
      ...kept,
    }
  )
}
const present = () => isoDateTime(now())

/** The person's curriculum, a new one where there is none. */
export function haveCurriculum(person: Person) {
  if (!curriculumOf(person)) curricula.add(person.cpf, { created: present() })
  return curriculumOf(person)!
}

/** The person's curriculum, for whoever only reads it: what was deleted doesn't come back. */
export const ownCurriculum = (person: Person) =>
  curriculumOf(person) ?? refuse('Você ainda não tem um currículo.')

/** Changes what is named, and no more: another tab may have changed the rest. */
export function changeCurriculum(person: Person, facts: Partial<Curriculum>) {
  const [kept] = curricula.of(person.cpf)
  if (!kept) return refuse('Você ainda não tem um currículo.')
  curricula.change(person.cpf, { ...kept, modified: present(), ...facts })
}

export function deleteCurriculum({ cpf }: Person) {
  for (const { id } of entries.of(cpf)) entries.delete(id)
  for (const { id } of curricula.of(cpf)) curricula.delete(id)
}

const begunIn = (entry: object) => {
  const { AnoInicio = 0, MesInicio = 0 } = entry as { AnoInicio?: number; MesInicio?: number }
  return AnoInicio * 12 + MesInicio
}
/** What began last stands first. */
export const entriesOf = <L extends List>({ cpf }: Person, list: L) =>
  entries
    .of(cpf)
    .filter(item => item.list === list)
    .sort((one, other) => begunIn(other.entry) - begunIn(one.entry))
    .map(({ id, entry }) => ({ ...entry, Id: id }) as Entries[L])

export function addEntry<L extends List>(person: Person, list: L, entry: Entries[L]) {
  changeCurriculum(person, list === 'experiences' ? { noExperience: false } : {})
  entries.add(person.cpf, { list, entry: { ...entry, Id: 0 } })
}
export function changeEntry<L extends List>(person: Person, list: L, entry: Entries[L]) {
  const kept = entries.get(person.cpf, entry.Id)
  if (kept?.list !== list) return refuse('Isto não está mais no seu currículo.')
  changeCurriculum(person, {})
  entries.change(person.cpf, { ...kept, entry: { ...kept.entry, ...entry, Id: 0 } })
}
/** What another tab has removed meanwhile is gone as well. */
export function removeEntry(person: Person, list: List, id: number) {
  if (entries.get(person.cpf, id)?.list !== list) return
  changeCurriculum(person, {})
  entries.delete(id)
}

const SUMMARY = 100
/** What a curriculum can't do without and this one lacks, by the part of it where it belongs. */
export function lackingIn(person: Person) {
  const curriculum = curriculumOf(person)
  if (!curriculum) return []
  const { summary, noExperience } = curriculum
  return [
    ...(summary.trim().length < SUMMARY ? ['summary' as const] : []),
    ...(['competences', 'formations', 'experiences'] as const).filter(
      list => !entriesOf(person, list).length && !(list === 'experiences' && noExperience),
    ),
  ]
}

const PARTS = 4
/** How far the curriculum is filled in. */
export function curriculumFilled(person: Person): Preenchimento {
  const lacking = lackingIn(person).length
  if (!curriculumOf(person) || lacking === PARTS) return 'aguardando-preenchimento'
  return lacking ? 'aguardando-pendencia' : 'completo'
}

answerAction(CriarCurriculo, (_, { person }) => ({ idCurriculo: haveCurriculum(person).id }))
