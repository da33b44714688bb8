import type { RequestKind } from '../../../src/app/filing/kinds.ts'
import { CarregarSolicitacao, CarregarSolicitacoes } from '../../../src/app/filing/requests.ts'
import * as screens from '../../../src/app/filing/screens.ts'
import * as rating from '../../../src/app/rating/contract.ts'
import { CarregarSiteProperty, CarregarSitePropertyFuncionalidade } from '../../../src/app/rating/contract.ts'
import * as contract from '../../../src/areas/requests/contract.ts'
import * as detail from '../../../src/areas/requests/detail/contract.ts'
import { kinds } from '../../filing/kinds.ts'
import {
  asDetail,
  asListItem,
  awaitsPerson,
  dispatch,
  findRequest,
  INGRESSO,
  isDecided,
  requestsOf,
  situations,
  updateRequest,
} from '../../filing/store.ts'
import { entries, isPermitted } from '../../frame/permissions.ts'
import { waits } from '../../frame/waiting.ts'
import type { Person } from '../../people/people.ts'
import { answer, answerAction, page, refuse } from '../../runtime/answer.ts'
import { inDays, today } from '../../runtime/clock.ts'
import { collection } from '../../runtime/store.ts'

const own = (person: Person) =>
  requestsOf(person).sort((a, b) => b.created.localeCompare(a.created) || b.id - a.id)

answer(CarregarSolicitacoes, (search, { person }) => {
  const requests = own(person)
  const found = requests.filter(
    request =>
      (!search.IngressoServidor || request.kind === INGRESSO) &&
      (!search.Preparacao || awaitsPerson(request)) &&
      String(request.id).includes(search.PesquisaNumeroPacote.trim()) &&
      request.created.slice(0, 10) >= search.PesquisaAPartirDe &&
      [request.kind, ''].includes(search.PesquisaTipoSolicitacao) &&
      [situations[request.state], ''].includes(search.PesquisaSituacao),
  )
  const Quantidades = Object.entries(situations)
    .map(([state, Situacao]) => ({
      Situacao,
      Quantidade: requests.filter(request => request.state === state).length,
    }))
    .filter(({ Quantidade }) => Quantidade)
  return {
    // Onboarding requests stand apart from the others.
    ListaRequerimentos: found.filter(({ kind }) => kind !== INGRESSO).map(asListItem),
    ListaRequerimentoQXINGRESSO: found
      .filter(({ kind }) => kind === INGRESSO)
      .map(request => ({
        ServicoDetalharRequerimentoDTO: asDetail(request).ServicoDetalharRequerimentoDTO,
        TemAnexoQXDECABECTA: request.attachments.some(({ type }) => type === 'QXDECABECTA'),
      })),
    Quantidades,
  }
})

const awaitingOf = (person: Person) => own(person).filter(awaitsPerson)
// An onboarding has a service of its own, which counts it.
waits(
  'SolicitacoesConsulta',
  ({ person }) => awaitingOf(person).filter(({ kind }) => kind !== INGRESSO).length,
)
for (const count of [contract.ContarNaConsulta, contract.ContarNoCatalogo])
  answer(count, (_, { person }) => ({ QuantidadeIconeGestor: awaitingOf(person).length }))

/** The kinds by which the person can search are those of their requests. */
answer(contract.GetTiposServicosFuncionalidades, (asked, { person }) => {
  const kinds = new Map(own(person).map(request => [request.kind, asListItem(request)]))
  const rows = [...kinds.values()].map(item => ({
    TiposServicosFuncionalidades: { Codigo: item.CodigoTemplateGed, Nome: item.DescricaoCodigoTemplateGed },
    CategoriasServicosFuncionalidades: { Id: 1, Assunto: 'Solicitações', Order: 1, Is_Active: true },
  }))
  return page(rows, asked)
})

answer(contract.CalculaPeriodoAtual, () => ({ PeriodoInicio: inDays(-5 * 365), PeriodoFim: today() }))

answer(CarregarSolicitacao, ({ NumeroRequerimento }, { person }) => {
  const request = findRequest(person, NumeroRequerimento)
  return {
    RequerimentoDetalheFetch: asDetail(request),
    DataRascunho: request.state === 'RASCUNHO' ? request.modified : '',
    ObservacaoGestor: request.note,
  }
})

answerAction(screens.DarCienciaRequerimento, ({ Request }, { person }) => {
  const request = findRequest(person, Request.CodigoRequerimento)
  if (!isDecided(request)) refuse('Esta solicitação ainda não foi decidida.')
  if (request.known) return {}
  const known = dispatch('Você confirmou a leitura da decisão.', 'Leitura', undefined, person.name)
  // What was decided last stays so: the request itself hasn't changed.
  updateRequest(request, {
    known: true,
    modified: request.modified,
    dispatches: [...request.dispatches, known],
  })
  return {}
})

answer(detail.CarregarHistorico, ({ TipoDeSolicitacao, VinculoTerceiro }, { person }) => ({
  Historico: requestsOf(person)
    .filter(({ kind, link }) => kind === TipoDeSolicitacao && [link, ''].includes(VinculoTerceiro))
    .map(request => ({ Requerimento: asListItem(request), Tramitacoes: request.dispatches })),
}))

/** The newest service. */
const NOVO = 'CDIGT'
const listed = Object.entries(kinds).filter(([, { unlisted }]) => !unlisted)
/** What begins on a screen of its own is called there as in the menu. */
const nameOf = ({ name, start }: RequestKind) =>
  listed.filter(([, kind]) => kind.start === start).length > 1
    ? name
    : (entries.find(({ screen }) => screen === start)?.label ?? name)
const catalogue = listed
  .map(([Codigo, kind]) => ({ ...kind, Codigo, Nome: nameOf(kind) }))
  .sort((one, other) => one.Nome.localeCompare(other.Nome, 'pt-BR'))
  .map(({ Codigo, Nome, text = '', start }, at) => ({
    Solicitacoes: { Id: at + 1, Codigo, Nome, Descricao: text, NomeTela: start },
    BadgeNovo: { Id: 1, Posicao: 'fim', Order: 1, Is_Active: Codigo === NOVO },
  }))
answer(contract.GetSolicitacoes, (asked, caller) => {
  /** Of two forms of one request, the caller's own. */
  const formOf = ({ start, variant = start }: RequestKind) => (isPermitted(start, caller) ? start : variant)
  const own = catalogue.map(({ Solicitacoes, BadgeNovo }) => ({
    Solicitacoes: { ...Solicitacoes, NomeTela: formOf(kinds[Solicitacoes.Codigo]!) },
    BadgeNovo,
  }))
  return page(own, asked)
})

// Ratings of services, one for each thing that was served.

interface Rating {
  kind: string
  reference: string
  score: number
  comment: string
  date: string
}
const ratings = collection<Rating>('avaliacao.servico')
const ratingOf = (person: Person, kind: string, reference: string) =>
  ratings.of(person.cpf).find(rating => rating.kind === kind && rating.reference === reference)

answer(rating.ConsultarAvaliacao, ({ Mnemonico, DataModificacaoReq }, { person }) => {
  const rating = ratingOf(person, Mnemonico, DataModificacaoReq)
  return { Response: { Avaliado: Boolean(rating), DataAvaliacao: rating?.date ?? '', Mensagem: '' } }
})
answer(rating.AvaliarServico, ({ Request: { Mnemonico, DataReferencia, Nota, Comentario } }, { person }) => {
  if (Nota < 1 || Nota > 5) refuse('Escolha uma nota de 1 a 5.')
  if (ratingOf(person, Mnemonico, DataReferencia)) refuse('Você já avaliou este serviço. Obrigado!')
  ratings.add(person.cpf, {
    kind: Mnemonico,
    reference: DataReferencia,
    score: Nota,
    comment: Comentario.slice(0, 300),
    date: today(),
  })
  return {}
})

answer(screens.EsperarMotivo, async ({ SleepInMs }) => {
  await new Promise(resolve => setTimeout(resolve, Math.min(SleepInMs, 1000)))
  return {}
})

for (const property of [CarregarSiteProperty, CarregarSitePropertyFuncionalidade])
  answer(property, () => ({ HabilitaAvaliacaoLoja: true }))
