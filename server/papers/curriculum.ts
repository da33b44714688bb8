import { formatDate, formatMonth, isoMonth } from '../../src/app/text/formats.ts'
import { type BancoTalentosIdiomaRec, nomeDaFormacao } from '../../src/records/people/curriculum.ts'
import { cadastroOf } from '../people/cadastro.ts'
import { curriculumOf, type Entries, entriesOf } from '../people/curricula.ts'
import { functionsOf, postsOf } from '../people/functional.ts'
import type { Person } from '../people/people.ts'
import { flowOn } from './flow.ts'
import { startPaper } from './paper.ts'

const skills = { NEN: '', BAS: 'básico', INT: 'intermediário', AVA: 'avançado' }
const levelOf = (code: string) => skills[code as keyof typeof skills] ?? ''
const month = (year: number, month: number) => (year && month ? formatMonth(isoMonth(year, month)) : '')
const joined = (parts: (string | number | false | undefined)[], by = ', ') => parts.filter(Boolean).join(by)

/** A month, or from one to the next; what has no end goes on. */
const period = (start: string, end: string) => (start ? `${start} a ${end || 'hoje'}` : end)

interface Entry {
  title?: string
  text?: string
}
type Part = [title: string, entries: Entry[]]

/** What the administration knows of somebody whom the talent bank doesn't. */
function partsFromRecords(person: Person): Part[] {
  const { Titulacao, Escolaridade } = cadastroOf(person)
  const held = person.links.flatMap(link => [
    ...functionsOf(link).map(({ role, start, end }) => ({ link, name: role.Denominacao, start, end })),
    ...postsOf(link).map(({ Descricao: name, DataInicio: start, DataFim: end }) => ({
      link,
      name,
      start,
      end,
    })),
  ])
  return [
    [
      'Experiência',
      held.map(({ link, name, start, end }) => ({
        title: joined([name, link.agency.name]),
        text: period(formatDate(start), formatDate(end)),
      })),
    ],
    ['Formação', [{ text: Titulacao.Descricao || Escolaridade.Descricao }]],
  ]
}

const skillNames = {
  Compreensao: 'compreensão',
  Fala: 'fala',
  Escrita: 'escrita',
  Leitura: 'leitura',
} as const
const skillsIn = (language: BancoTalentosIdiomaRec) =>
  Object.entries(skillNames).map(([skill, name]) => {
    const level = levelOf(language[skill as keyof typeof skillNames])
    return level && `${name}: ${level}`
  })
const asWords = (items: { Nome: string }[]) => [{ text: joined(items.map(({ Nome }) => Nome)) }]

/** What the person has written, part by part. */
function partsOf(person: Person, summary: string): Part[] {
  const all = <L extends keyof Entries>(list: L) => entriesOf(person, list)
  return [
    ['Sobre', [{ text: summary }]],
    [
      'Experiência',
      all('experiences').map(one => ({
        title: joined([one.NomeFuncao, one.NomeInstituicao]),
        text: joined(
          [
            period(month(one.AnoInicio, one.MesInicio), month(one.AnoFim, one.MesFim)),
            one.Atividades,
            joined(one.AreasAtuacao.map(({ Nome }) => Nome)),
          ],
          ' · ',
        ),
      })),
    ],
    [
      'Formação',
      all('formations').map(one => ({
        title: nomeDaFormacao(one),
        text: joined([
          one.Instituicao.Nome,
          one.AnoFim || `${one.Situacao.Descricao.toLowerCase()}, desde ${one.AnoInicio}`,
        ]),
      })),
    ],
    [
      'Cursos',
      all('courses').map(one => ({
        title: one.Nome,
        text: joined([
          one.NomeInstituicao,
          one.CargaHoraria && `${one.CargaHoraria} horas`,
          month(one.AnoFim, one.MesFim),
        ]),
      })),
    ],
    [
      'Certificações e selos',
      [
        ...all('certifications').map(one => ({ title: one.Nome, text: one.NomeInstituicao })),
        ...all('badges').map(({ NomeSelo }) => ({ title: NomeSelo })),
      ],
    ],
    ['Idiomas', all('languages').map(one => ({ title: one.Nome, text: joined(skillsIn(one)) }))],
    ['Competências e conhecimentos', asWords([...all('competences'), ...all('knowledge')])],
    ['Interesses', asWords(all('interests'))],
  ]
}

/** Somebody's curriculum on paper, without what they hide. */
export async function curriculumPaper(person: Person) {
  const facts = cadastroOf(person)
  const curriculum = curriculumOf(person)
  const { ExibeContato = true, ExibeLinkedin = true, ExibeBlog = true } = curriculum?.preferences ?? {}
  const { Email = '', Telefone = '', Cidade = '' } = curriculum?.contact ?? {}
  const posts = person.links.filter(({ registration }) => !curriculum?.hiddenLinks.includes(registration))
  const paper = await startPaper({
    agency: person.name,
    title: facts.TituloProfissional || 'Currículo',
    about: '',
  })
  const { write, heading, gap } = flowOn(paper)
  const home = `${facts.Endereco.Municipio.Descricao}/${facts.Endereco.Estado.Sigla}`
  // Whoever has written none has not said that others may know where they live.
  const contact = curriculum
    ? [
        ExibeContato && (Email || facts.EmailPessoal),
        ExibeContato && (Telefone || facts.TelefoneCelular.Formatado),
        Cidade || home,
      ]
    : [facts.EmailInstitucional]
  const head = [
    joined(contact, ' · '),
    joined([ExibeLinkedin && facts.Linkedin, ExibeBlog && facts.BlogPessoal], ' · '),
    ...posts.map(({ post, agency }) => `${post}, ${agency.name}`),
  ]
  for (const line of head.filter(Boolean)) write(line)
  for (const [title, entries] of curriculum
    ? partsOf(person, curriculum.summary)
    : partsFromRecords(person)) {
    const filled = entries.filter(({ title, text }) => title || text)
    if (filled.length) heading(title)
    for (const { title, text } of filled) {
      if (title) write(title, { size: 10.5, bold: true })
      if (text) write(text)
      gap(6)
    }
  }
  return paper.save()
}
