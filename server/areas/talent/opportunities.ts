/*
 * Answers what the app asks about notices and their opportunities: the lists, the recommendations,
 * the search, a notice as a page or as a PDF, and a person's application with its documents.
 * Notices come from one store for everybody, applications from a store kept by cpf, and the
 * functions named as… join the two, so a reply depends on who asks. Ids sent as text come back
 * through findNotice and find, which refuse when there is nothing behind them. Code after a call
 * to refuse counts on it not returning. Documents hang on an application, which therefore has to
 * come first.
 */
import * as contract from '../../../src/areas/talent/opportunities/contract.ts'
import {
  AtuacaoConhecimentoCompetenciaRec,
  CandidatoItemRec,
  IdiomaItemRec,
  OportunidadeCompletaRec,
  OportunidadesPesquisarEditaisRec,
} from '../../../src/areas/talent/opportunities/records.ts'
import { matches } from '../../../src/kit/search.ts'
import { documentName, storeFile } from '../../filing/documents.ts'
import { flowOn } from '../../papers/flow.ts'
import { withoutMarkup } from '../../papers/markup.ts'
import { startPaper } from '../../papers/paper.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { curriculumFilled, curriculumOf, entriesOf } from '../../people/curricula.ts'
import { agencies, type Person } from '../../people/people.ts'
import { states } from '../../places/data.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import type { Kept } from '../../runtime/store.ts'
import { levels } from './domains.ts'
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
 * In milliseconds, 86,400,000. A notice that closes three days from today is 259,200,000 away,
 * which makes '3' in daysLeft.
 */
const DAY = 24 * 60 * 60_000
/**
 * The dates are compared as text, which follows the calendar only while both are written year
 * first. The closing day itself still counts as open, so daysLeft gives '0' then and '' from the
 * next day on.
 */
const isOpen = ({ closes }: Notice) => closes >= today()
/** Until registrations close; nothing once they have. */
const daysLeft = (notice: Notice) =>
  isOpen(notice) ? String(Math.round((Date.parse(notice.closes) - Date.parse(today())) / DAY)) : ''

/**
 * Reads nothing but the agency. The search counts on this when it passes an object that has no
 * other field of a notice.
 */
const asAgency = ({ agency }: Notice) => ({
  CodigoBelmar: Number(agency.code),
  Sigla: agency.acronym,
  Nome: agency.name,
  Situacao: 'Ativo',
})
/**
 * Spread into the replies for a notice and for an opportunity alike, so a field added here shows
 * up in both. The cast means the compiler won't notice a movement that has no text.
 */
const inShort = (notice: Notice) => ({
  Orgao: asAgency(notice),
  Localidade: notice.city,
  TipoMovimentacao: movements[notice.movement as keyof typeof movements],
  DataEncerramento: notice.closes,
})
/**
 * One application to any opportunity of the notice is enough.
 */
const hasApplied = ({ cpf }: Person, { id }: Kept<Notice>) =>
  applications.of(cpf).some(({ notice }) => notice === id)

const asNotice = (person: Person, notice: Kept<Notice>) =>
  OportunidadesPesquisarEditaisRec({
    Id: String(notice.id),
    Titulo: notice.title,
    ...inShort(notice),
    DataAtualizacao: notice.published,
    QuantidadeOportunidades: notice.opportunities.length,
    Inscrito: hasApplied(person, notice),
  })
const asListed = (person: Person, notice: Kept<Notice>) => ({
  oportunidadeEditais: asNotice(person, notice),
  DiaAteEncerramento: daysLeft(notice),
})

/**
 * A list left out of the opportunity becomes an empty one. Unless told otherwise, what is wanted
 * is a plus and not a must.
 */
const wanted = (names: string[] = [], Obrigatorio = false) =>
  names.map(Nome => AtuacaoConhecimentoCompetenciaRec({ Nome, Obrigatorio }))
function asOpportunity(person: Person, notice: Kept<Notice>, one: Opportunity) {
  // Undefined for someone who has not applied, which leaves Candidatos empty below. Otherwise its
  // id goes out there, and it is the one that withdrawing and sending documents ask for.
  const own = applicationOf(person, notice.id, one.id)
  // The schooling must be an Id of levels, or reading its name throws. Each language is a tuple in
  // the order understanding, speaking, writing, reading. The id of the opportunity has to be a
  // number written as text, because the candidate carries it as a number.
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
            NomeCandidato: person.name,
          }),
        ]
      : [],
  })
}

/**
 * Flattens the notices into pairs, since an opportunity alone does not know its notice and nearly
 * every reply needs both.
 */
const everything = () =>
  notices.all().flatMap(notice => notice.opportunities.map(opportunity => ({ notice, opportunity })))
/**
 * Ids travel as text but the store is asked with a number. Callers can use the result without
 * checking it.
 */
const findNotice = (id: string) => notices.get('', Number(id)) ?? refuse('Este edital não existe mais.')
/**
 * The opportunity is looked for within its own notice, so the right id under the wrong notice is
 * refused as well.
 */
function find(noticeId: string, id: string) {
  const notice = findNotice(noticeId)
  const opportunity =
    notice.opportunities.find(one => one.id === id) ?? refuse('Esta oportunidade não existe mais.')
  return { notice, opportunity }
}

/** Those still open that share an area with what interests the person. */
function recommendedTo(person: Person) {
  // Areas are compared by name and not by Id, so the areas of an opportunity must be spelled as in
  // the domain. An interest in 'Gestão de projetos' brings up what lists exactly that. Without
  // interests, nothing is recommended.
  const interests = entriesOf(person, 'interests').map(({ Nome }) => Nome)
  return everything().filter(
    ({ notice, opportunity }) =>
      isOpen(notice) &&
      !applicationOf(person, notice.id, opportunity.id) &&
      opportunity.areas.some(area => interests.includes(area)),
  )
}
answer(contract.CarregarOportunidades, (_, { person }) => {
  const shown = ({ notice, opportunity }: ReturnType<typeof find>) =>
    asOpportunity(person, notice, opportunity)
  const recommended = recommendedTo(person)
  // Having a curriculum is the whole test for news, whatever is in it.
  const hasNews = Boolean(curriculumOf(person))
  // Applications stay in the reply after their notice closes, whereas recommendations drop out
  // then. Once someone applies, an opportunity moves from the second list to the first.
  return {
    ConsultaSelvan: {
      NovasAcoesSelvan: hasNews,
      Mensagem: hasNews ? 'A Escola Nacional tem cursos novos para o seu perfil.' : '',
    },
    QtdRecomendacoes: recommended.length,
    Recomendacoes: recommended.map(shown),
    Inscricoes: everything()
      .filter(({ notice, opportunity }) => applicationOf(person, notice.id, opportunity.id))
      .map(shown),
  }
})
// Refuses where there is no curriculum, unlike GetPessoaFetch, which answers 0 for the same case.
answer(contract.GetCurriculo, (_, { person }) => ({
  response: { IdCurriculo: curriculumOf(person)?.id ?? refuse('Você ainda não tem um currículo.') },
}))
// Closed notices are listed too, with '' for the days left.
answer(contract.CarregarEditais, (_, { person }) => ({
  listaEditais: notices.all().map(notice => asListed(person, notice)),
}))

/**
 * The keys become the codes, the same ones that the notices carry and that the search compares.
 */
const options = (domain: Record<string, string>) =>
  Object.entries(domain).map(([codigo, descricao]) => ({ codigo, descricao }))
/** The cities in which something is offered. */
const cities = () =>
  [...new Set(notices.all().map(({ city }) => city))].map(city => {
    // A notice writes its city as name/acronym. Both parts must be found in the places data, or
    // this throws and takes the search reply with it. The Set before it gives one line to a city
    // with several notices.
    const [name, acronym] = city.split('/')
    const state = states.find(state => state.acronym === acronym)!
    const { code } = state.cities.find(city => city.name === name)!
    return { Cod_ibge: code, Nome: name!, Sigla_uf: acronym!, Uf: state.name }
  })
answer(contract.CarregarBusca, (asked, { person }) => {
  // The filter comes as a code while notices hold the name, so the code is turned back first. A
  // code outside the offered cities leaves city undefined, and the comparison below then matches
  // no notice.
  const city = cities().find(({ Cod_ibge }) => Cod_ibge === asked.filtroCodigoLocalidade)
  const found = notices.all().filter(notice => {
    // What the text is sought in: title, agency and, for each opportunity, its name, summary and
    // areas. Markup is taken out of the summary so that a tag can't be found as a word.
    const text = `${notice.title} ${notice.agency.name} ${notice.agency.acronym} ${notice.opportunities
      .map(({ name, summary, areas }) => `${name} ${withoutMarkup(summary)} ${areas.join(' ')}`)
      .join(' ')}`
    // An empty, zero or false filter lets the notice through, and those that are set must all
    // hold. Schooling asks for the exact level in at least one opportunity: level 3 does not bring
    // up one that asks for 2.
    return (
      matches(text, asked.textoOportunidade) &&
      (!asked.filtroCodigoLocalidade || notice.city === `${city?.Nome}/${city?.Sigla_uf}`) &&
      (!asked.filtroIdEscolaridadeExigida ||
        notice.opportunities.some(({ schooling }) => schooling === asked.filtroIdEscolaridadeExigida)) &&
      (!asked.filtroCodigoTipoMovimentacao || notice.movement === asked.filtroCodigoTipoMovimentacao) &&
      (!asked.filtroCodigoProgramaGestao || notice.programme === asked.filtroCodigoProgramaGestao) &&
      (!asked.filtroCodigoOrgao || notice.agency.code === asked.filtroCodigoOrgao) &&
      (!asked.FiltroInscricoesAbertas || isOpen(notice)) &&
      (!asked.FiltroUsuarioInscrito || hasApplied(person, notice))
    )
  })
  // The choices are complete whatever was found, so narrowing one filter does not take options
  // away from the others.
  return {
    listaEditais: found.map(notice => asListed(person, notice)),
    Localidades: cities(),
    Escolaridades: levels,
    TiposMovimentacao: options(movements),
    ProgramasGestao: options(programmes),
    Orgaos: Object.values(agencies).map(agency => asAgency({ agency } as Notice)),
  }
})

/**
 * Only registration has dates, taken from the notice. The other stages send '' for theirs.
 * Descriptions carry markup, which HTMLparaTextoEdital can strip.
 */
const stagesOf = ({ published, closes }: Notice) => [
  {
    NomeEtapa: 'Inscrições',
    DescricaoEtapa: '<p>Pelo aplicativo, com o seu currículo.</p>',
    DataInicioEtapa: published,
    DataFimEtapa: closes,
  },
  {
    NomeEtapa: 'Análise dos currículos',
    DescricaoEtapa: '<p>A unidade lê todos os currículos e escolhe com quem <b>conversar</b>.</p>',
    DataInicioEtapa: '',
    DataFimEtapa: '',
  },
  {
    NomeEtapa: 'Entrevistas',
    DescricaoEtapa: '<p>Por vídeo, em horário combinado.</p>',
    DataInicioEtapa: '',
    DataFimEtapa: '',
  },
]
const TERMS =
  '<p>Ao participar, você autoriza o órgão a consultar o seu currículo no banco de talentos até o fim da seleção. O resultado sai no aplicativo, e você pode desistir a qualquer momento.</p>'
answer(contract.CarregarEdital, ({ IdEditalInput }, { person, origin }) => {
  const notice = findNotice(IdEditalInput)
  // The host keeps its port, if the origin has one, but not the scheme.
  return {
    Domain: new URL(origin).host,
    Edital: {
      ...asNotice(person, notice),
      DiaAteEncerramento: daysLeft(notice),
      Preambulo: notice.preamble,
      SobreUnidade: notice.unit,
      ExigenciaLegal: notice.legal,
      SobreOportunidades: notice.about,
      Termos: TERMS,
      Etapas: stagesOf(notice),
      Oportunidades: notice.opportunities.map(one => asOpportunity(person, notice, one)),
    },
  }
})
// Works on the stages it is sent and looks nothing up. Their other fields go back untouched.
answer(contract.HTMLparaTextoEdital, ({ EtapasEntrada }) => ({
  EtapasSaida: EtapasEntrada.map(stage => ({
    ...stage,
    DescricaoEtapa: withoutMarkup(stage.DescricaoEtapa),
  })),
}))
answer(contract.GetEditalPDF, async ({ IdEdital }) => {
  const notice = findNotice(IdEdital)
  const paper = await startPaper({ agency: notice.agency.name, title: 'Edital', about: '' })
  // Both functions write to the same paper, so the order of the calls is the order on the page:
  // title, the three general texts, then each opportunity under its heading.
  const { write, heading } = flowOn(paper)
  write(notice.title, { size: 14, bold: true })
  for (const text of [notice.preamble, notice.unit, notice.legal]) write(withoutMarkup(text))
  for (const { name, summary, tasks } of notice.opportunities) {
    heading(name)
    write(withoutMarkup(summary + tasks))
  }
  return { response: await paper.save() }
})

// One opportunity, and what one does about it.

const DOCUMENT = 'CANDIDATURA'
/**
 * The type of a document is its position here plus one: 1 is 'Diploma', 5 is 'Outro'. Applications
 * keep that number, so a new type goes at the end.
 */
const documentTypes = ['Diploma', 'Certificado', 'Carta de apresentação', 'Declaração do órgão', 'Outro']
answer(contract.CarregarOportunidade, ({ IdEditalInput, IdOportunidadeInput }, { person }) => {
  const { notice, opportunity } = find(IdEditalInput, IdOportunidadeInput)
  const application = applicationOf(person, notice.id, opportunity.id)
  // Without an application the list of documents is empty. The extension is whatever follows the
  // last dot of the stored name.
  return {
    Oportunidade: asOpportunity(person, notice, opportunity),
    EditalFetch: { Titulo: notice.title, ExigenciaLegal: notice.legal },
    listaAnexosDocumentos: (application?.documents ?? []).map(({ document, type, description, sent }) => ({
      AnexoDocumento: {
        IdDocumento: document,
        ExtensaoArquivo: documentName(person.cpf, document).split('.').at(-1)!,
        NomeTipoDocumento: documentTypes[type - 1]!,
        DescricaoDocumento: description,
        DataEnvio: sent,
      },
    })),
  }
})
answer(contract.GetPessoaFetch, (_, { person }) => {
  const { EmailPessoal, TelefoneCelular, Endereco } = cadastroOf(person)
  const curriculum = curriculumOf(person)
  // Contacts given in the curriculum win. The || also passes over a blank one, so an emptied
  // e-mail falls back to the cadastro.
  return {
    Pessoa: {
      Nome: person.name,
      Email: curriculum?.contact.Email || EmailPessoal,
      Telefone: curriculum?.contact.Telefone || TelefoneCelular.Formatado,
      Cidade: curriculum?.contact.Cidade || `${Endereco.Municipio.Descricao}/${Endereco.Estado.Sigla}`,
    },
    IdCurriculo: curriculum?.id ?? 0,
    SituacaoCurriculo: curriculumFilled(person),
  }
})
// Everything that can refuse comes before the application is added, so a refusal leaves nothing
// behind.
answer(contract.PostOportunidadesInscricao, ({ request }, { person }) => {
  const { notice, opportunity } = find(request.IdEdital, request.IdOportunidade)
  if (!isOpen(notice)) refuse('As inscrições deste edital já terminaram.')
  if (!request.AceitouTermos) refuse('Aceite os termos para se candidatar.')
  if (!curriculumOf(person)) refuse('Para se candidatar, crie antes o seu currículo.')
  // Whoever has applied already got no answer the first time.
  if (!applicationOf(person, notice.id, opportunity.id))
    applications.add(person.cpf, { notice: notice.id, opportunity: opportunity.id, documents: [] })
  return {}
})
answer(contract.DeleteOportunidadesInscricao, ({ id }, { person }) => {
  // Deleting takes the id alone, so this look under the person's cpf is what keeps it to their own
  // applications. One that is already gone counts as done.
  if (applications.get(person.cpf, id)) applications.delete(id)
  return {}
})

/**
 * Looking under the person's cpf makes somebody else's application the same as none.
 */
const ownApplication = ({ cpf }: Person, id: number) =>
  applications.get(cpf, id) ?? refuse('Você não está mais entre os candidatos desta oportunidade.')
answer(contract.GetDadosAnexo, ({ IdCandidato }, { person }) => {
  // Called for its refusal alone. The types are the same for everyone.
  ownApplication(person, IdCandidato)
  return {
    TiposDocumento: documentTypes.map((NomeTipoDocumento, at) => ({
      Ativo: true,
      IdTipoDocumento: at + 1,
      NomeTipoDocumento,
    })),
  }
})
answer(contract.PostOportunidadeDocumento, async ({ request }, { person }) => {
  const { IdCandidato, IdTipoDocumento, DescricaoDocumento, NomeArquivo, Arquivo } = request
  // Application and type are checked before the file is stored, so a refusal here stores nothing.
  ownApplication(person, IdCandidato)
  if (!documentTypes[IdTipoDocumento - 1]) refuse('Escolha o tipo do documento.')
  const { id } = await storeFile(person, DOCUMENT, NomeArquivo, Arquivo)
  // While a picture became a PDF, another document may have come.
  const application = ownApplication(person, IdCandidato)
  // If the stored file has an id already on the list, the new line replaces the old one and goes
  // to the end.
  const others = application.documents.filter(({ document }) => document !== id)
  const sent = {
    document: id,
    type: IdTipoDocumento,
    description: DescricaoDocumento.trim().slice(0, 200),
    sent: today(),
  }
  // Builds on the application read after the wait. With the one from before it, a document added
  // meanwhile would be lost.
  applications.change(person.cpf, { ...application, documents: [...others, sent] })
  return {}
})
answer(contract.DeleteOportunidadeAnexoDocumentos, ({ IdDocumento }, { person }) => {
  // The request names the document but no application, so it is taken off wherever this person has
  // it. An id that is nowhere changes no list.
  for (const application of applications.of(person.cpf))
    applications.change(person.cpf, {
      ...application,
      documents: application.documents.filter(({ document }) => document !== IdDocumento),
    })
  return {}
})
