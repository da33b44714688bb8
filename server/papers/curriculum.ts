import { formatDate, formatMonth, isoMonth } from '../../src/app/text/formats.ts'
import { nomeDaFormacao } from '../../src/records/people/curriculum.ts'
import { cadastroOf } from '../people/cadastro.ts'
import { curriculumOf, entriesOf } from '../people/curricula.ts'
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
  title: string
  text?: string
}
/** What somebody's curriculum tells, part by part; where the talent bank has none, what the administration knows. */
function partsOf(person: Person): [title: string, entries: Entry[]][] {
  const curriculum = curriculumOf(person)
  const held = person.links.flatMap(link => [
    ...functionsOf(link).map(({ role, start, end }) => ({ link, title: role.Denominacao, start, end })),
    ...postsOf(link).map(({ Descricao, DataInicio, DataFim }) => ({
      link,
      title: Descricao,
      start: DataInicio,
      end: DataFim,
    })),
  ])
  const experiences = entriesOf(person, 'experiences').map(one => ({
    title: joined([one.NomeFuncao, one.NomeInstituicao]),
    text: joined(
      [
        period(month(one.AnoInicio, one.MesInicio), month(one.AnoFim, one.MesFim)),
        one.Atividades,
        joined(one.AreasAtuacao.map(({ Nome }) => Nome)),
      ],
      ' · ',
    ),
  }))
  return [
    ['Sobre', curriculum?.summary ? [{ title: '', text: curriculum.summary }] : []],
    [
      'Experiência',
      experiences.length || curriculum
        ? experiences
        : held.map(({ link, title, start, end }) => ({
            title: joined([title, link.agency.name]),
            text: period(formatDate(start), formatDate(end)),
          })),
    ],
    [
      'Formação',
      entriesOf(person, 'formations').map(one => ({
        title: nomeDaFormacao(one),
        text: joined([
          one.Instituicao.Nome,
          one.AnoFim || `${one.Situacao.Descricao.toLowerCase()}, desde ${one.AnoInicio}`,
        ]),
      })),
    ],
    [
      'Cursos',
      entriesOf(person, 'courses').map(one => ({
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
        ...entriesOf(person, 'certifications').map(one => ({ title: one.Nome, text: one.NomeInstituicao })),
        ...entriesOf(person, 'badges').map(({ NomeSelo }) => ({ title: NomeSelo })),
      ],
    ],
    [
      'Idiomas',
      entriesOf(person, 'languages').map(one => ({
        title: one.Nome,
        text: joined(
          (['Compreensao', 'Fala', 'Escrita', 'Leitura'] as const).map(
            skill => levelOf(one[skill]) && `${names[skill]}: ${levelOf(one[skill])}`,
          ),
        ),
      })),
    ],
    [
      'Competências e conhecimentos',
      [
        {
          title: '',
          text: joined(
            [...entriesOf(person, 'competences'), ...entriesOf(person, 'knowledge')].map(({ Nome }) => Nome),
          ),
        },
      ].filter(({ text }) => text),
    ],
    [
      'Interesses',
      [{ title: '', text: joined(entriesOf(person, 'interests').map(({ Nome }) => Nome)) }].filter(
        ({ text }) => text,
      ),
    ],
  ]
}
const names = { Compreensao: 'compreensão', Fala: 'fala', Escrita: 'escrita', Leitura: 'leitura' }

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
  const contact = [Email || facts.EmailPessoal, Telefone || facts.TelefoneCelular.Formatado]
  const head = [
    joined([...(ExibeContato ? contact : []), Cidade || home], ' · '),
    joined([ExibeLinkedin && facts.Linkedin, ExibeBlog && facts.BlogPessoal], ' · '),
    ...posts.map(({ post, agency }) => `${post}, ${agency.name}`),
  ]
  for (const line of head.filter(Boolean)) write(line)
  for (const [title, entries] of partsOf(person)) {
    if (!entries.length) continue
    heading(title)
    for (const { title, text } of entries) {
      if (title) write(title, { size: 10.5, bold: true })
      if (text) write(text)
      gap(6)
    }
  }
  return paper.save()
}
