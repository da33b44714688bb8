/*
 * Gives two people of the story a filled curriculum when the seed runs. The small helpers build
 * records out of the same domains that the app offers as choices, so Ids and names agree with
 * them. The function write then puts the title in the cadastro, sees to it that there is a
 * curriculum, and adds the entries list by list. Years of courses and experiences count back from
 * the current one, while those of formations are fixed.
 */
import {
  BancoTalentosConhecimentoTecnicoRec,
  BancoTalentosIdiomaRec,
  CapacitacoItemRec,
  CertificacaoItemRec,
  ExperienciaProfissionaiItemRec,
  FormacoesAcademicaItemRec,
} from '../../../../src/records/people/curriculum.ts'
import { changeCadastro } from '../../../people/cadastro.ts'
import { dayOfStory } from '../../../people/calendar.ts'
import { addEntry, changeCurriculum, type Entries, haveCurriculum } from '../../../people/curricula.ts'
import { byName } from '../../../people/people.ts'
import { isoDate, now } from '../../../runtime/clock.ts'
import { seed } from '../../../runtime/store.ts'
import * as domains from '../domains.ts'

const thisYear = () => now().getFullYear()
/**
 * The name must be spelled as in the domain, accents included. The exclamation mark only quiets
 * the type checker: a name that is not there comes back as undefined.
 */
const named = <T extends { Nome: string }>(items: T[], name: string) =>
  items.find(({ Nome }) => Nome === name)!
/**
 * Skills go by position: understanding, speaking, writing, reading. 'AVA', 'INT', 'INT', 'AVA'
 * thus means AVA for Compreensao and Leitura, INT for Fala and Escrita.
 */
const language = (name: string, ...skills: string[]) => {
  const [Compreensao, Fala, Escrita, Leitura] = skills
  const { Id: IdIdioma, Nome } = named(domains.languages, name)
  return BancoTalentosIdiomaRec({ IdIdioma, Nome, Compreensao, Fala, Escrita, Leitura })
}
/**
 * The place is an index and not an Id: 0 is the institution with Id 1. The situation is the first
 * of its domain, 'CON', so a formation made here needs a real last year.
 */
const formation = (level: string, Curso: string, where: number, AnoInicio: number, AnoFim: number) =>
  FormacoesAcademicaItemRec({
    Nivel: named(domains.levels, level),
    Curso,
    Instituicao: domains.institutions[where]!,
    Situacao: domains.academicSituations[0]!,
    AnoInicio,
    AnoFim,
  })
/**
 * A course runs from March to May of one year, at the first school, which has Id 101.
 */
const course = (Nome: string, CargaHoraria: number, year: number) =>
  CapacitacoItemRec({
    Nome,
    IdInstituicao: domains.schools[0]!.Id,
    NomeInstituicao: domains.schools[0]!.Nome,
    CargaHoraria,
    MesInicio: 3,
    AnoInicio: year,
    MesFim: 5,
    AnoFim: year,
  })

/**
 * Ties each list name to the type of its own entries, so a language among the courses fails to
 * compile. Lists may be left out.
 */
type Samples = { [L in keyof Entries]?: Entries[L][] }
function write(name: string, TituloProfissional: string, summary: string, samples: Samples) {
  const person = byName(name)!
  changeCadastro(person, { TituloProfissional })
  // Comes before the changes and entries below, which need a curriculum to go into.
  haveCurriculum(person)
  changeCurriculum(person, { summary })
  // Object.entries forgets which type belongs to which list, hence the casts. The pairing was
  // already checked where write is called, through Samples.
  for (const [list, entries] of Object.entries(samples))
    for (const entry of entries) addEntry(person, list as keyof Entries, entry as never)
  // Stands last, so that nothing written earlier in this function can replace the time. The day
  // must come as a bare date, because the hour is glued on after a T.
  changeCurriculum(person, { modified: `${dayOfStory(-45)}T10:20:00` })
}

seed('curriculos', () => {
  write(
    'Letícia',
    'Gestora de projetos sociais',
    'Trabalho há seis anos com projetos sociais e gestão de organizações sem fins lucrativos. Gosto de organizar a casa: processos simples, prestação de contas em dia e equipes que sabem o que fazer. Procuro uma oportunidade em que eu possa levar essa experiência para o serviço público, de preferência em atendimento ao cidadão ou em gestão de projetos. Falo inglês e estudo espanhol.',
    {
      interests: [domains.areaNamed('Gestão de projetos'), domains.areaNamed('Atendimento ao cidadão')],
      languages: [language('Inglês', 'AVA', 'INT', 'INT', 'AVA')],
      competences: [
        named(domains.competences, 'Elaboração de relatórios'),
        named(domains.competences, 'Facilitação de grupos'),
      ],
      knowledge: [
        BancoTalentosConhecimentoTecnicoRec({ Nome: 'Planilhas eletrônicas', Ferramenta: true, Ativo: true }),
      ],
      courses: [course('Gestão de projetos sociais', 40, thisYear() - 2)],
      experiences: [
        ExperienciaProfissionaiItemRec({
          NomeInstituicao: 'Associação Casa Aberta',
          NomeFuncao: 'Coordenadora de projetos',
          MesInicio: 2,
          AnoInicio: thisYear() - 6,
          TrabalhoAtual: true,
          Atividades: 'Coordenação de uma equipe de cinco pessoas e prestação de contas a financiadores.',
          AreasAtuacao: [domains.areaNamed('Gestão de projetos')],
        }),
      ],
    },
  )
  // Months in Date count from 0, so 5 and 30 make the certificate valid until 30 June of next
  // year. Its school, at index 3, is the one with Id 104.
  write(
    'Marina',
    'Gestora de pessoas e pesquisadora',
    'Coordeno a gestão de pessoas do ministério e ensino estatística aplicada a políticas públicas. Meu trabalho une dados e gente: indicadores que ajudam equipes a decidir.',
    {
      interests: [domains.areaNamed('Gestão de pessoas'), domains.areaNamed('Análise de dados')],
      languages: [
        language('Inglês', 'AVA', 'AVA', 'AVA', 'AVA'),
        language('Espanhol', 'INT', 'BAS', 'NEN', 'INT'),
      ],
      competences: [
        named(domains.competences, 'Gestão de equipes'),
        named(domains.competences, 'Análise de indicadores'),
        named(domains.competences, 'Visualização de dados'),
      ],
      knowledge: [
        BancoTalentosConhecimentoTecnicoRec({ Nome: 'Estatística aplicada', Ativo: true }),
        BancoTalentosConhecimentoTecnicoRec({ Nome: 'Painéis de dados', Ferramenta: true, Ativo: true }),
      ],
      formations: [
        formation('Graduação', 'Estatística', 0, 2002, 2006),
        formation('Mestrado', 'Estatística', 0, 2007, 2008),
        formation('Doutorado', 'Administração Pública', 1, 2011, 2015),
      ],
      courses: [course('Liderança de equipes', 30, thisYear() - 1)],
      certifications: [
        CertificacaoItemRec({
          Nome: 'Gestão de projetos, nível profissional',
          IdInstituicao: domains.schools[3]!.Id,
          NomeInstituicao: domains.schools[3]!.Nome,
          DataValidade: isoDate(new Date(thisYear() + 1, 5, 30)),
        }),
      ],
    },
  )
})
