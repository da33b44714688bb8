/*
 * Answers the lists of opportunities: what is recommended to a person, what they applied to, every
 * notice, and a search with filters. Each request reads the notices afresh and shapes them through
 * the functions of opportunity-replies.ts, which add what concerns the person asking.
 * Recommendations and applications list single opportunities, while the full list and the search
 * return whole notices. Nothing here changes the store.
 */
import * as contract from '../../../../src/areas/talent/opportunities/contract.ts'
import { matches } from '../../../../src/kit/search.ts'
import { withoutMarkup } from '../../../papers/markup.ts'
import { curriculumOf, entriesOf } from '../../../people/curricula.ts'
import { agencies, type Person } from '../../../people/people.ts'
import { states } from '../../../places/data.ts'
import { answer } from '../../../runtime/answer.ts'
import { levels } from '../domains.ts'
import { applicationOf, movements, type Notice, notices, programmes } from './notices.ts'
import {
  asAgency,
  asListed,
  asOpportunity,
  everything,
  type find,
  hasApplied,
  isOpen,
} from './opportunity-replies.ts'

/** Those still open that share an area with what interests the person. */
function recommendedTo(person: Person) {
  // Interests and areas are compared by their exact names, so a spelling that differs between the
  // talent bank and a notice recommends nothing.
  const interests = entriesOf(person, 'interests').map(({ Nome }) => Nome)
  // An opportunity leaves the recommendations once the person applies to it, and from then on
  // shows among their applications; the other opportunities of the same notice can stay.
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
  const hasNews = Boolean(curriculumOf(person))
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
// Zero stands for having no curriculum.
answer(contract.GetCurriculo, (_, { person }) => ({
  response: { IdCurriculo: curriculumOf(person)?.id ?? 0 },
}))
answer(contract.CarregarEditais, (_, { person }) => ({
  listaEditais: notices.all().map(notice => asListed(person, notice)),
}))

const options = (domain: Record<string, string>) =>
  Object.entries(domain).map(([codigo, descricao]) => ({ codigo, descricao }))
/** The cities in which something is offered. */
const cities = () =>
  [...new Set(notices.all().map(({ city }) => city))].map(city => {
    // A notice keeps its city as name and state, so Brasília/DF splits into Brasília and DF. Both
    // must exist in the places data: a city missing there makes this throw, and the search fails
    // with it.
    const [name, acronym] = city.split('/')
    const state = states.find(state => state.acronym === acronym)!
    const { code } = state.cities.find(city => city.name === name)!
    return { Cod_ibge: code, Nome: name!, Sigla_uf: acronym!, Uf: state.name }
  })
answer(contract.CarregarBusca, (asked, { person }) => {
  // The filter brings a city's code, but notices hold its name, so the code is first turned back
  // into the name/state form. A code that no notice's city has leaves this undefined, and the
  // search then finds nothing.
  const city = cities().find(({ Cod_ibge }) => Cod_ibge === asked.filtroCodigoLocalidade)
  const found = notices.all().filter(notice => {
    const text = `${notice.title} ${notice.agency.name} ${notice.agency.acronym} ${notice.opportunities
      .map(({ name, summary, areas }) => `${name} ${withoutMarkup(summary)} ${areas.join(' ')}`)
      .join(' ')}`
    // Besides the text, a filter that is empty, zero or false lets every notice pass, and the rest
    // must all hold. One opportunity with the schooling asked for is enough to keep its whole
    // notice.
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
  // The choices for the filters come from all notices and tables, not from what was found, so they
  // stay complete however narrow the search is.
  return {
    listaEditais: found.map(notice => asListed(person, notice)),
    Localidades: cities(),
    Escolaridades: levels,
    TiposMovimentacao: options(movements),
    ProgramasGestao: options(programmes),
    Orgaos: Object.values(agencies).map(agency => asAgency({ agency } as Notice)),
  }
})
