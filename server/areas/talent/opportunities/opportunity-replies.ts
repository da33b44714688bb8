/*
 * Turns stored notices and opportunities into the records that replies carry, and looks them up by
 * the ids that requests bring. The shaping functions build on one another: inShort gives the
 * fields that notices and opportunities share, asNotice adds the notice's own, and asListed adds
 * the days left. Those that take a person also say whether that person has applied. Lookups refuse
 * an id that isn't there, so callers go on with a real notice.
 */
import { daysBetween } from '../../../../src/app/text/days.ts'
import {
  AtuacaoConhecimentoCompetenciaRec,
  CandidatoItemRec,
  IdiomaItemRec,
  OportunidadeCompletaRec,
  OportunidadesPesquisarEditaisRec,
} from '../../../../src/areas/talent/opportunities/records.ts'
import { nameOf } from '../../../people/cadastro.ts'
import type { Person } from '../../../people/people.ts'
import { refuse } from '../../../runtime/answer.ts'
import { today } from '../../../runtime/clock.ts'
import type { Kept } from '../../../runtime/store.ts'
import { levels } from '../domains.ts'
import {
  applicationOf,
  applications,
  movements,
  type Notice,
  notices,
  type Opportunity,
  programmes,
} from './notices.ts'

/**
 * ISO dates sort as text in the order of the calendar, so comparing strings is enough. The closing
 * day itself still counts as open: daysLeft then gives the text 0, and an empty string from the
 * next day on.
 */
export const isOpen = ({ closes }: Notice) => closes >= today()
/** Until registrations close; nothing once they have. */
export const daysLeft = (notice: Notice) =>
  isOpen(notice) ? String(daysBetween(today(), notice.closes)) : ''

/**
 * Reads nothing but the agency, which lets the search pass an object that holds only that.
 */
export const asAgency = ({ agency }: Notice) => ({
  CodigoBelmar: Number(agency.code),
  Sigla: agency.acronym,
  Nome: agency.name,
  Situacao: 'Ativo',
})
const inShort = (notice: Notice) => ({
  Orgao: asAgency(notice),
  Localidade: notice.city,
  TipoMovimentacao: movements[notice.movement as keyof typeof movements],
  DataEncerramento: notice.closes,
})
/**
 * True for an application to any opportunity of the notice; applicationOf asks about a single one.
 */
export const hasApplied = ({ cpf }: Person, { id }: Kept<Notice>) =>
  applications.of(cpf).some(({ notice }) => notice === id)

export const asNotice = (person: Person, notice: Kept<Notice>) =>
  OportunidadesPesquisarEditaisRec({
    Id: String(notice.id),
    Titulo: notice.title,
    ...inShort(notice),
    DataAtualizacao: notice.published,
    QuantidadeOportunidades: notice.opportunities.length,
    Inscrito: hasApplied(person, notice),
  })
export const asListed = (person: Person, notice: Kept<Notice>) => ({
  oportunidadeEditais: asNotice(person, notice),
  DiaAteEncerramento: daysLeft(notice),
})

/**
 * Turns plain names into records that share one mark for being obligatory. A list that the
 * opportunity leaves out becomes an empty one.
 */
const wanted = (names: string[] = [], Obrigatorio = false) =>
  names.map(Nome => AtuacaoConhecimentoCompetenciaRec({ Nome, Obrigatorio }))
export function asOpportunity(person: Person, notice: Kept<Notice>, one: Opportunity) {
  // Looked up by person, notice and opportunity together, since opportunity ids start again at 1
  // in each notice.
  const own = applicationOf(person, notice.id, one.id)
  return OportunidadeCompletaRec({
    IdEdital: String(notice.id),
    IdOportunidade: one.id,
    NomeOportunidade: one.name,
    DescricaoResumida: one.summary,
    Atividades: one.tasks,
    ...inShort(notice),
    DiaAteEncerramento: daysLeft(notice),
    ProgramaGestao: programmes[notice.programme as keyof typeof programmes],
    Vagas: one.places,
    Escolaridade: levels.find(({ Id }) => Id === one.schooling)!.Nome,
    Idiomas: (one.languages ?? []).map(([Nome, Compreensao, Fala, Escrita, Leitura]) =>
      IdiomaItemRec({ Nome, Compreensao, Fala, Escrita, Leitura }),
    ),
    Competencias: wanted(one.competences, true),
    Conhecimentos: wanted(one.knowledge),
    Formacoes: wanted(one.formations, true),
    Certificacoes: wanted(one.certifications),
    Cursos: wanted(one.courses),
    Experiencias: wanted(one.experiences, true),
    AreasAtuacao: wanted(one.areas),
    // Who else has applied concerns nobody but the agency.
    Candidatos: own
      ? [
          CandidatoItemRec({
            CpfCandidato: person.cpf,
            Id: own.id,
            IdOportunidade: Number(one.id),
            NomeCandidato: nameOf(person),
          }),
        ]
      : [],
  })
}

/**
 * One pair for each opportunity, so a notice with two appears twice; the notice goes along because
 * an opportunity doesn't know its own.
 */
export const everything = () =>
  notices.all().flatMap(notice => notice.opportunities.map(opportunity => ({ notice, opportunity })))
/**
 * Ids arrive as text and the store counts in numbers. Text that isn't a number becomes NaN, which
 * matches no notice.
 */
export const findNotice = (id: string) =>
  notices.get('', Number(id)) ?? refuse('Este edital não existe mais.')
export function find(noticeId: string, id: string) {
  const notice = findNotice(noticeId)
  const opportunity =
    notice.opportunities.find(one => one.id === id) ?? refuse('Esta oportunidade não existe mais.')
  return { notice, opportunity }
}
