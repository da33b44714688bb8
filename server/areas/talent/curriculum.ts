/*
 * Answers the requests about a person's curriculum: its header, what it lacks, its paper and
 * deletion, its lists, and the import of experiences from the functional history. Loading the
 * module is what sets up the answers, since it exports nothing. What a form sends is measured by
 * `mustFit` and, where rules exist, judged by `mustBeRight` before `curricula` keeps it. The lists
 * share `keepList`, which differs from one to the next only in the `read` it is given. Changes
 * that belong together are made inside one `together`.
 */
import { formatDate } from '../../../src/app/text/formats.ts'
import * as contract from '../../../src/areas/talent/curriculum/contract.ts'
import * as rules from '../../../src/areas/talent/curriculum/rules.ts'
import {
  BancoTalentosVinculoRec,
  ExperienciaProfissionaiItemRec,
} from '../../../src/records/people/curriculum.ts'
import { BancoTalentosInfoProfissionalRestRec } from '../../../src/records/people/talent.ts'
import type { Operation } from '../../../src/runtime/contract.ts'
import { curriculumPaper } from '../../papers/curriculum.ts'
import { cadastroOf, changeCadastro } from '../../people/cadastro.ts'
import * as curricula from '../../people/curricula.ts'
import { functionalOf, functionsOf, postsOf } from '../../people/functional.ts'
import { agencies, type Link, type Person } from '../../people/people.ts'
import { registrationOf } from '../../people/registration.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { together } from '../../runtime/store.ts'
import * as domains from './domains.ts'
import { applications } from './notices.ts'

const mustBeRight = (problems: rules.Problemas) => {
  // Only the first problem is told, in the order of the keys: with `{ a: '', b: 'X' }` the empty
  // one is filtered out and 'X' is the refusal. Callers go on to write right after this, so they
  // count on `refuse` not returning.
  const [problem] = Object.values(problems).filter(Boolean)
  if (problem) refuse(problem)
}
/** No form takes more; whoever writes past it doesn't use one. */
const mustFit = (value: unknown): void => {
  // One limit, that of the longest text, holds for every string, however short its own field is
  // meant to be. The recursion below reaches strings nested in arrays and objects; numbers,
  // booleans and null pass untouched.
  if (typeof value === 'string' && value.length > rules.MINI_CURRICULO.max) refuse('O texto é longo demais.')
  if (value && typeof value === 'object') Object.values(value).forEach(mustFit)
}

// The header.

const posts = ({ links }: Person) => links.filter(({ status }) => ['Ativo', 'Desligado'].includes(status))
answer(contract.CarregarCabecalho, (_, { person, link }) => {
  const curriculum = curricula.curriculumOf(person)
  // Someone without a curriculum gets an empty answer here, not a refusal.
  if (!curriculum) return {}
  const { id, hiddenLinks, preferences } = curriculum
  // Inside the `map`, `link` is each post in turn and hides the outer one. `DadosServidorFetch`
  // uses the outer `link`, the one that came with the request, and stays without a record when
  // there is none.
  return {
    IdCurriculo: id,
    CabecalhoInfo: {
      InfoProfissional: BancoTalentosInfoProfissionalRestRec(cadastroOf(person)),
      CargoEfetivo: posts(person).map(link => ({
        IdVinculo: Number(link.registration),
        Matricula: link.registration,
        Cargo: link.post,
        Orgao: link.agency.name,
        OcultaVinculo: hiddenLinks.includes(link.registration),
        ProgramaGestao: functionalOf(person, link).ProgramaGestao.Modalidade,
      })),
    },
    Preferencias: preferences,
    DadosServidorFetch: link && registrationOf(person, link).ServidorFetch,
  }
})
answer(contract.PutCabecalho, ({ request }, { person }) => {
  mustFit(request)
  const { InfoProfissional, Preferencias, CargoEfetivo } = request
  mustBeRight(rules.problemasDoCabecalho(InfoProfissional))
  // Both checks come before this point, so a refused header changes neither the cadastro nor the
  // curriculum. The hidden links are replaced as a whole: of two posts sent with only the second
  // marked, just the second's `Matricula` is kept, and a post hidden earlier shows again.
  together(() => {
    changeCadastro(person, InfoProfissional)
    curricula.changeCurriculum(person, {
      preferences: Preferencias,
      hiddenLinks: CargoEfetivo.filter(({ OcultaVinculo }) => OcultaVinculo).map(
        ({ Matricula }) => Matricula,
      ),
    })
  })
  return {}
})

/**
 * Keyed by the parts that `lackingIn` names, so a new part there needs an entry here.
 */
const wanted = {
  summary: { Aba: 0, Secao: 'TituloMiniCurriculo', Texto: 'Escreva sobre você' },
  competences: { Aba: 1, Secao: 'TituloCompetenciasTecnicas', Texto: 'Escolha suas competências' },
  formations: { Aba: 2, Secao: 'TituloFormacao', Texto: 'Inclua sua formação' },
  experiences: { Aba: 3, Secao: 'TituloExperiencia', Texto: 'Conte sua experiência' },
}
answer(contract.SituacaoCurriculo, (_, { person }) => ({
  ResponseSituacaoCurriculo: {
    Situacao: curricula.curriculumFilled(person),
    Pendencias: curricula.lackingIn(person).map(part => wanted[part]),
  },
}))

answer(contract.BaixarCurriculo, async (_, { person }) => {
  if (!curricula.curriculumOf(person)) refuse('Você ainda não tem um currículo.')
  return { response: await curriculumPaper(person) }
})
answer(contract.DeleteCurriculo, (_, { person }) => {
  // A single application is enough to refuse; the curriculum can go only when the list is empty.
  if (applications.of(person.cpf).length)
    refuse(
      'Os órgãos onde você se candidatou leem o seu currículo. Desista das candidaturas antes de excluir.',
    )
  together(() => curricula.deleteCurriculum(person))
  return {}
})

// Its lists.

interface Writes {
  Post: Operation
  Put?: Operation
  Delete: Operation
}
/** Answers what changes one list. `read` refuses an entry that isn't right, and gives it as it is kept. */
function keepList<L extends keyof curricula.Entries>(
  { Post, Put, Delete }: Writes,
  list: L,
  read: (entry: curricula.Entries[L], person: Person) => curricula.Entries[L],
) {
  const checked = (entry: curricula.Entries[L], person: Person) => {
    // Size comes before `read`, so the rules of a list never work on an overlong text.
    mustFit(entry)
    return read(entry, person)
  }
  // `Post` takes either one entry or several under `Competencias`; without that field the request
  // itself is the entry.
  type Sent = { id: number; request: curricula.Entries[L] & { Competencias?: curricula.Entries[L][] } }
  answer(Post, (inputs, { person }) => {
    const { request } = inputs as Sent
    // Each entry is checked just before it is added, not all of them up front. That way a `read`
    // that looks into the list, as the one for languages does, can take account of those added
    // earlier in the same request.
    together(() => {
      for (const entry of request.Competencias ?? [request])
        curricula.addEntry(person, list, checked(entry, person))
    })
    return {}
  })
  // Lists whose contract has no `Put` can only be added to and removed from.
  if (Put)
    answer(Put, (inputs, { person }) => {
      const { request } = inputs as Sent
      // `Id` has to come last. Some `read` functions give back `Id: 0` or the entry of a domain,
      // and without the override the change would no longer point at the entry that was sent.
      curricula.changeEntry(person, list, { ...checked(request, person), Id: request.Id })
      return {}
    })
  answer(Delete, (inputs, { person }) => {
    curricula.removeEntry(person, list, (inputs as Sent).id)
    return {}
  })
}
/** What was chosen, by the name that it has here. */
const oneOf = <T extends { Id: number }>(items: T[], id: number): T =>
  items.find(({ Id }) => Id === id) ?? refuse('Esta opção não existe mais. Escolha outra.')

answer(contract.CarregarSobre, (_, { person }) => {
  const { summary, contact } = curricula.haveCurriculum(person)
  const { DataNascimento, EmailPessoal, TelefoneCelular, Endereco } = cadastroOf(person)
  return {
    MiniCurriculo: summary,
    OutrosDados: contact,
    DadosUsuarioExternoOutput: {
      DataNascimentoUsuarioExterno: formatDate(DataNascimento),
      Email: EmailPessoal,
      Telefone: TelefoneCelular.Formatado,
      Cidade: `${Endereco.Municipio.Descricao}/${Endereco.Estado.Sigla}`,
    },
  }
})
answer(contract.PutResumo, ({ request }, { person }) => {
  mustFit(request)
  // The length is measured before trimming, so surrounding spaces count towards the limit though
  // they aren't kept.
  curricula.changeCurriculum(person, { summary: request.trim() })
  return {}
})
answer(contract.PutOutrosDados, ({ request }, { person }) => {
  mustFit(request)
  mustBeRight(rules.problemasDoContato(request))
  curricula.changeCurriculum(person, { contact: request })
  return {}
})

answer(contract.CarregarInteresses, (_, { person }) => ({
  areasAtuacao: curricula.entriesOf(person, 'interests'),
}))
answer(contract.GetAreaAtuacaoPesquisar, ({ texto }) => ({ response: domains.search(domains.areas, texto) }))
/**
 * Only the name is taken from the request. What gets kept is the area as the domain has it,
 * whatever else was sent along.
 */
const areaOf = ({ Nome }: { Nome: string }) =>
  domains.areaNamed(Nome) ?? refuse('Esta área não existe mais. Escolha outra.')
keepList(contract.AreaAtuacao, 'interests', areaOf)

answer(contract.CarregarConhecimentoTecnico, (_, { person }) => ({
  response: curricula.entriesOf(person, 'knowledge'),
}))
answer(contract.GetConhecimentoTecnicoPesquisar, ({ texto }) => ({
  response: domains.search(domains.knowledge, texto),
}))
// Free text, unlike the competences below: any name will do once trimmed, but one made of spaces
// becomes empty and is refused. Fields other than `Nome` and `Ferramenta` are dropped.
keepList(contract.ConhecimentoTecnico, 'knowledge', ({ Nome, Ferramenta }) => ({
  Id: 0,
  Nome: Nome.trim() || refuse('Informe o conhecimento.'),
  Ferramenta,
  Ativo: true,
}))

answer(contract.CarregarCompetenciaTecnica, (_, { person }) => ({
  response: curricula.entriesOf(person, 'competences'),
}))
answer(contract.GetCompetenciaTecnicaPesquisar, ({ texto }) => ({
  response: domains.search(domains.competences, texto),
}))
// The name must match a known competence exactly, capitals and accents included.
keepList(contract.CompetenciaTecnica, 'competences', ({ Nome }) => ({
  Id: 0,
  Nome:
    domains.competences.find(known => known.Nome === Nome)?.Nome ?? refuse('Esta competência não existe.'),
}))

answer(contract.CarregarIdioma, (_, { person }) => ({
  response: curricula.entriesOf(person, 'languages'),
  responseDominio: domains.languages,
}))
keepList(contract.Idioma, 'languages', (entry, person) => {
  mustBeRight(rules.problemasDoIdioma(entry))
  const { Nome } = oneOf(domains.languages, entry.IdIdioma)
  // Leaving out the entry's own `Id` lets somebody change the level of a language without clashing
  // with themselves.
  const others = curricula.entriesOf(person, 'languages').filter(({ Id }) => Id !== entry.Id)
  // A language may stand in the list once. Sending it again with other details is refused, while
  // an identical copy passes. For that comparison both get `Id: 0`, and the sent one gets the
  // domain's `Nome`, since the kept one has it too. The texts are compared, so the order of the
  // keys counts.
  const twin = others.find(({ IdIdioma }) => IdIdioma === entry.IdIdioma)
  // The same sent twice is no second one.
  if (twin && JSON.stringify({ ...twin, Id: 0 }) !== JSON.stringify({ ...entry, Nome, Id: 0 }))
    refuse(`${Nome} já está no seu currículo. Altere o que está lá.`)
  return { ...entry, Nome }
})

answer(contract.CarregarFormacoesAcademicas, (_, { person }) => ({
  formacoesAcademicas: curricula.entriesOf(person, 'formations'),
  niveis: domains.levels,
  instituicoes: domains.institutions,
}))
answer(contract.GetSituacaoAcademica, () => ({ response: domains.academicSituations }))
keepList(contract.FormacaoAcademica, 'formations', entry => {
  mustBeRight(rules.problemasDaFormacao(entry))
  // An end year holds only for a finished formation: 2020 sent with any other `Situacao` is kept
  // as 0. `Nivel` and `Instituicao` are replaced by the domain's own records, so the names sent
  // with them don't matter.
  const isDone = entry.Situacao.Codigo === rules.CONCLUIDA
  return {
    ...entry,
    Nivel: oneOf(domains.levels, entry.Nivel.Id),
    Instituicao: oneOf(domains.institutions, entry.Instituicao.Id),
    AnoFim: isDone ? entry.AnoFim : 0,
  }
})

answer(contract.CarregarCapacitacoes, (_, { person }) => ({
  capacitacaoList: curricula.entriesOf(person, 'courses'),
  instituicoes: [...domains.schools, ...domains.institutions],
}))
keepList(contract.Capacitacao, 'courses', entry => {
  mustBeRight(rules.problemasDaCapacitacao(entry))
  // Searches the same joined list that the form was offered. `find` stops at the first match, so
  // an id found in both would give the school.
  const { Nome } = oneOf([...domains.schools, ...domains.institutions], entry.IdInstituicao)
  return { ...entry, NomeInstituicao: Nome }
})

answer(contract.CarregarCertificacoes, (_, { person }) => ({
  certificacaoList: curricula.entriesOf(person, 'certifications'),
  instituicoes: domains.schools,
}))
keepList(contract.Certificacao, 'certifications', entry => {
  mustBeRight(rules.problemasDaCertificacao(entry))
  // Certifications accept schools alone, which is also all that their form is offered.
  return { ...entry, NomeInstituicao: oneOf(domains.schools, entry.IdInstituicao).Nome }
})

answer(contract.CarregarSelos, (_, { person }) => ({ Response: curricula.entriesOf(person, 'badges') }))
keepList(contract.Selo, 'badges', entry => {
  mustBeRight(rules.problemasDoSelo(entry))
  return entry
})

// Experiences, and the history from which they can be taken.

const asOption = ({ registration, post, agency, active }: Link) =>
  BancoTalentosVinculoRec({ Ativo: active, Id: Number(registration), Nome: `${post} · ${agency.acronym}` })
/**
 * Computed once on loading, since it depends on no person.
 */
const orgaos = Object.values(agencies).map(({ code, name }) => ({ Value: code, Text: name }))

answer(contract.CarregarExperiencias, (_, { person }) => {
  const { id, noExperience } = curricula.haveCurriculum(person)
  const experiences = curricula.entriesOf(person, 'experiences')
  // The statement of having no experience gives way to the list: with `noExperience` true and one
  // experience kept, the form gets false. The stored flag itself isn't changed, so it counts again
  // once the list is empty.
  return {
    Experiencias: experiences,
    VinculosRest: posts(person).map(asOption),
    semExperienciaProfissional: noExperience && !experiences.length,
    curriculo: id,
    Orgaos: orgaos,
  }
})
keepList(contract.ExperienciaProfissional, 'experiences', (entry, person) => {
  mustBeRight(rules.problemasDaExperiencia(entry))
  // The link is sought among the person's own posts, so a number that isn't theirs finds nothing.
  // Both sides are compared as numbers: registration '0012' matches an `IdVinculo` of 12.
  const link = posts(person).find(({ registration }) => Number(registration) === entry.IdVinculo)
  // The order of the spreads matters, as the later fields replace what was sent. A current job
  // loses its end, and `Vinculo` and `IdVinculo` are filled only for public service with a link
  // that was found; otherwise both are reset together.
  return {
    ...entry,
    ...(entry.TrabalhoAtual && { MesFim: 0, AnoFim: 0 }),
    Vinculo: link && entry.ServidorPublico ? asOption(link) : BancoTalentosVinculoRec(),
    IdVinculo: link && entry.ServidorPublico ? entry.IdVinculo : 0,
  }
})
answer(contract.PutSemExperienciaProfissional, ({ request }, { person }) => {
  curricula.changeCurriculum(person, { noExperience: request.SemExperiencia })
  return {}
})

const roles = ['Assessor(a)', 'Chefe de divisão', 'Coordenador(a)', 'Coordenador(a)-geral', 'Diretor(a)']
const career = ['Agente Administrativo', 'Analista Administrativo', 'Analista de Políticas Públicas']
// The codes come from the position, career first: 1 to 3 are the career posts and 4 to 8 the
// roles, so 'Assessor(a)' is 4. Inserting a name in the middle shifts the codes after it.
answer(contract.GetExperienciaProfissionalCargo, () => ({
  response: [...career, ...roles].map((nome, at) => ({
    codigo: at + 1,
    nome,
    siglaSituacao: 'A',
    descricaoSituacao: 'Ativo',
  })),
}))

/** All posts and functions of somebody, each under a name that stays. */
const historyOf = (person: Person) =>
  posts(person).flatMap(link => [
    ...functionsOf(link).map(({ id, role, start, end }) => ({
      link,
      origin: `${link.registration}.funcao.${id}`,
      title: role.Denominacao,
      start,
      end,
    })),
    ...postsOf(link).map(({ Id, Descricao, DataInicio, DataFim }) => ({
      link,
      origin: `${link.registration}.cargo.${Id}`,
      title: Descricao,
      start: DataInicio,
      end: DataFim,
    })),
  ])
/**
 * Matching goes by `origin`, not by title or dates, so an imported experience may be edited
 * without being offered again as long as its `origin` is kept. The `.funcao.` and `.cargo.` parts
 * keep a function and a post with the same id apart.
 */
const notYetTaken = (person: Person) => {
  const taken = curricula.entriesOf(person, 'experiences').map(({ origin }) => origin)
  return historyOf(person).filter(({ origin }) => !taken.includes(origin))
}
answer(contract.GetHistoricoFuncional, (_, { person }) => ({
  Historico: notYetTaken(person).map(({ link, origin, title, start, end }) => ({
    Chave: origin,
    Cargo: title,
    Orgao: link.agency.name,
    DataInicio: start,
    DataFim: end,
  })),
}))
answer(contract.PostHistoricoFuncional, ({ request }, { person }) => {
  // The request brings keys only; everything kept comes from the history. Unknown keys and those
  // already taken match nothing, so sending the same choice again adds no duplicates.
  const chosen = notYetTaken(person).filter(({ origin }) => request.includes(origin))
  // Dates are cut as text, year first: '2019-03-01' gives month 3 and year 2019. An empty end
  // gives 0 for both and makes `TrabalhoAtual` true, the same shape that a current job entered by
  // hand is kept in.
  together(() => {
    for (const { link, origin, title, start, end } of chosen)
      curricula.addEntry(person, 'experiences', {
        ...ExperienciaProfissionaiItemRec({
          ServidorPublico: true,
          CodigoOrgao: Number(link.agency.code),
          NomeInstituicao: link.agency.name,
          NomeFuncao: title,
          MesInicio: Number(start.slice(5, 7)),
          AnoInicio: Number(start.slice(0, 4)),
          MesFim: Number(end.slice(5, 7)),
          AnoFim: Number(end.slice(0, 4)),
          TrabalhoAtual: !end,
          Vinculo: asOption(link),
          IdVinculo: Number(link.registration),
        }),
        origin,
      })
  })
  // Counts what was added, which can be less than what was asked for.
  return { Importadas: chosen.length }
})
