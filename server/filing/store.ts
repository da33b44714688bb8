import { documentsOf, placesOf } from '../../src/app/documents/slots.ts'
import { asKept, merge } from '../../src/app/filing/drafts/merge.ts'
import type { DespachoItemRec } from '../../src/records/requests/filed.ts'
import {
  GetRequerimentoPesquisarDetalheResponseRec,
  ListaRequerimentoRestDTOItemRec,
} from '../../src/records/requests/filed.ts'
import { AnexoItemRec } from '../../src/records/requests/files.ts'
import { getValores } from '../../src/records/requests/metadata.ts'
import {
  type ListaMetadadoRestDTOItemRec,
  PostGravaRequerimentoRequestRec,
  requerimentoGravarRestDTORec,
} from '../../src/records/requests/request.ts'
import type { Operation } from '../../src/runtime/contract.ts'
import { mustBeFor } from '../frame/permissions.ts'
import { aboutLink, put, wayTo } from '../people/inbox.ts'
import { closePayrolls } from '../people/pay-months.ts'
import type { Link, Person } from '../people/people.ts'
import { byCpf } from '../people/people.ts'
import { refuse, whenDue } from '../runtime/answer.ts'
import { at, isoDateTime, now } from '../runtime/clock.ts'
import { collection, type Kept, together } from '../runtime/store.ts'
import { documentName } from './documents.ts'
import { kinds } from './kinds.ts'

/** The states of a request, and what people read for each. */
export const situations = {
  RASCUNHO: 'Em Rascunho',
  EM_PREPARACAO: 'Aguardando Preenchimento',
  EM_ANALISE: 'Em Análise',
  DEVOLVIDO: 'Devolvido para correção',
  DEFERIDO: 'Deferido',
  DEFERIDO_PARCIALMENTE: 'Deferido Parcialmente',
  INDEFERIDO: 'Indeferido',
  CANCELADO: 'Cancelado',
}
export type State = keyof typeof situations

interface Attached {
  type: string
  document: number
  /** Who has brought it, if not the person: "GST" is the managing unit. */
  by?: 'GST'
}
export interface StoredRequest {
  cpf: string
  kind: string
  /** What a kind is called that the app only shows. */
  name: string
  context: string
  /** The registration that it concerns. */
  link: string
  state: State
  created: string
  modified: string
  metadata: ListaMetadadoRestDTOItemRec[]
  attachments: Attached[]
  dispatches: DespachoItemRec[]
  /** What the manager remarks on it. */
  note: string
  /** Whether the person has confirmed to know the decision. */
  known: boolean
  /** A filed request is decided by itself: when, and how. */
  due: string
  outcome?: State
}
export type Request = Kept<StoredRequest>
const requests = collection<StoredRequest>('requerimento', 48200)

/** The kind of the requests by which somebody enters the public service. */
export const INGRESSO = 'QXINGRESSO'

/** The person's own requests, the newest first, each as it stands by now. */
export const requestsOf = (person: Person) =>
  settled(() => requests.of(person.cpf)).sort((a, b) => b.modified.localeCompare(a.modified) || b.id - a.id)

export function findRequest(person: Person, code: string | number): Request {
  const [request] = settled(() => [requests.get(person.cpf, Number(code))].filter(found => !!found))
  return request ?? refuse('Solicitação não encontrada.')
}

/** A request that the person can still change; nothing once it has been sent, or where there is none yet. */
export function findOpen(person: Person, code: string | number) {
  const request = Number(code) ? findRequest(person, code) : undefined
  return request && isOpen(request) ? request : undefined
}

/** Under which name these flows keep the request that the app's wizard has in hand; the others call it `Requerimento`. */
export const HELD = {
  SaudeSuplementar: 'requerimentoSaude',
  'Licenca/Licenca': 'requerimentoLicenca',
  'Licenca/Correcao': 'requerimentoGravarRestDTO',
  ComprovacaoDeMatricula: 'PostGravaRequerimento',
  CertificadoDigital: 'requerimentoCDIGT',
}
/** The code of that request, as a load tells it. */
export function codeInHand({ address }: Operation, { variables }: { variables: Record<string, unknown> }) {
  const json = JSON.parse(String(variables.JsonRequerimento || '{}'))
  const [, name = 'Requerimento'] =
    Object.entries(HELD).find(([screens]) => address.includes(`/${screens}`)) ?? []
  return /"codigoRequerimento":(\d+)/.exec(JSON.stringify(json[name] ?? {}))?.[1] ?? 0
}

/** The link that a request concerns. */
export const linkIn = ({ cpf, link }: StoredRequest) =>
  byCpf(cpf)?.links.find(({ registration }) => registration === link)

interface Asking {
  person: Person
  link?: Link
}
/** What the person has asked for of this kind under this link, and still waits for. */
export const pendingOf = (person: Person, kind: string, registration = '') =>
  requestsOf(person).filter(
    each => each.kind === kind && each.link === registration && each.state === 'EM_ANALISE',
  )

/** What the person has asked for of these kinds under this link, the newest first. */
const ownOf = ({ person, link }: Asking, kinds: string[]) =>
  requestsOf(person).filter(
    request => kinds.includes(request.kind) && request.link === (link?.registration ?? ''),
  )

/** The drafts of these kinds that the person left under this link, the newest first. */
export const draftsOf = (session: Asking, kinds: string[]) =>
  ownOf(session, kinds).filter(({ state }) => state === 'RASCUNHO')

/** What waits for the person before they begin anew: drafts, and what was prepared for them or came back. */
export const unfinishedOf = (session: Asking, kinds: string[]) => ownOf(session, kinds).filter(isOpen)

/** What the start of a wizard shows of this link: the drafts, and what was sent, as far as it is new or under way. */
export const startOf = (session: Asking, kinds: string[]) =>
  [
    ...draftsOf(session, kinds),
    ...ownOf(session, kinds)
      .filter(({ state }) => state !== 'RASCUNHO')
      .filter((request, at) => at < 10 || isOpen(request) || request.state === 'EM_ANALISE'),
  ].map(asListItem)

export const addRequest = (person: Person, values: Partial<StoredRequest> & Pick<StoredRequest, 'kind'>) => {
  const moment = isoDateTime(now())
  return requests.add(person.cpf, {
    cpf: person.cpf,
    name: '',
    context: 'REQ',
    link: person.links[0]?.registration ?? '',
    state: 'RASCUNHO',
    created: moment,
    modified: values.created ?? moment,
    metadata: [],
    attachments: [],
    dispatches: [],
    note: '',
    known: false,
    due: '',
    ...values,
  })
}
export function updateRequest(request: Request, changes: Partial<StoredRequest>): Request {
  const changed = requests.change(request.cpf, { ...request, modified: isoDateTime(now()), ...changes })
  rules.get(request.kind)?.changed?.(request, changed)
  return changed
}
export const deleteRequest = (request: Request) => requests.delete(request.id)
/** Whether nobody has a request with this code any more. */
export const isDeleted = (code: string | number) => !requests.all().some(({ id }) => id === Number(code))

// What an area has to say on its own kinds. What comes of a decision is saved with it: nothing is waited for there.
export interface Rules {
  /** Runs before a request is filed, and may refuse it. */
  filed?: (request: Request, person: Person) => unknown
  /** What a grant in part lacks or puts off, as people read it. Where that is nothing, the whole is granted. */
  inPart?: (request: Request) => string | undefined
  /** What has come up since it was filed and keeps it from being granted, as people read it. */
  prevented?: (request: Request) => string | undefined
  /** Runs when a filed request has been granted, in whole or in part. */
  granted?: (request: Request, person: Person) => unknown
  /** What a grant brings, or leaves for the person to do, as the message about it says. */
  next?: (request: Request) => string
  /** Whether it waits for the person although it has been decided. */
  awaits?: (request: Request) => boolean
  /** Runs when it has been refused for good. */
  refused?: (request: Request, person: Person) => unknown
  /** Runs when the person gives it up. */
  givenUp?: (request: Request, person: Person) => unknown
  /** Why such a request is neither saved, sent, deleted nor given up in the ways that all others are. */
  apart?: string
  /** The types of document that it takes, and gives back, although it is closed. */
  later?: (request: Request) => string[]
  /** Runs with each change of it. */
  changed?: (before: Request, after: Request) => unknown
}
const rules = new Map<string, Rules>()
export const rulesFor = (kinds: string[], own: Rules) => kinds.forEach(kind => void rules.set(kind, own))

/** Refuses what an area does in a way of its own. */
export function mustBeCommon(...kinds: string[]) {
  const apart = kinds.map(kind => rules.get(kind)?.apart).find(Boolean)
  if (apart) refuse(apart)
}

/** Whether the person may bring, or take away, a document of this type. */
export const takes = (request: Request, type: string) =>
  isOpen(request) || Boolean(rules.get(request.kind)?.later?.(request).includes(type))

/** Refuses what is asked for once more before it has been decided. */
export function refuseSecond(
  { kind, link }: Request,
  person: Person,
  isSame: (other: Request) => boolean = () => true,
) {
  const other = pendingOf(person, kind, link).find(isSame)
  if (other) refuse(`Você já pediu isto. A solicitação nº ${other.id} está em análise.`)
}

/** Whether it is being decided or was granted: what was refused or given up can be asked for again. */
export const isClaim = ({ state }: StoredRequest) => state === 'EM_ANALISE' || state.startsWith('DEFERIDO')
/** Everybody's claims of a kind: what is paid once for one cause is granted to whoever asks first. */
export const claimsOf = (kind: string) => requests.having('kind', kind).filter(isClaim)

/** What can be changed by the person: a draft, a prepared request and one that came back. */
export const isOpen = ({ state }: StoredRequest) => ['RASCUNHO', 'EM_PREPARACAO', 'DEVOLVIDO'].includes(state)

/** Why a request doesn't change any more, for whoever has it open from before. */
const closedAs = ({ state }: StoredRequest) =>
  state === 'CANCELADO'
    ? 'Você desistiu desta solicitação. Se ainda precisar, faça outra.'
    : state === 'EM_ANALISE'
      ? 'Esta solicitação já foi enviada e está em análise.'
      : 'Esta solicitação já foi concluída.'

/** Whether it can't go on without the person. */
export const awaitsPerson = (request: Request) =>
  isOpen(request) || Boolean(rules.get(request.kind)?.awaits?.(request))

/** The person gives up a request that has been filed or prepared. */
export function giveUp(request: Request, changes: Partial<StoredRequest> = {}) {
  mustBeCommon(request.kind)
  if (!['EM_PREPARACAO', 'EM_ANALISE', 'DEVOLVIDO'].includes(request.state)) refuse(closedAs(request))
  return together(() => {
    rules.get(request.kind)?.givenUp?.(request, byCpf(request.cpf)!)
    return updateRequest(request, { ...changes, state: 'CANCELADO', due: '', note: '' })
  })
}

export const isDecided = ({ state }: StoredRequest) => state.startsWith('DEFERIDO') || state === 'INDEFERIDO'

/** What people write into a request takes a few thousand signs; each of their calls reads all of their requests. */
const MOST_SIGNS = 200_000
export function mustBeShort(metadata: ListaMetadadoRestDTOItemRec[]) {
  if (JSON.stringify(metadata).length > MOST_SIGNS) refuse('O que você escreveu é longo demais. Resuma.')
}

/** Keeps what a wizard has filled in, as a new draft or over the request with its code. */
export function saveRequest(
  person: Person,
  link: Link | undefined,
  { requerimentoGravarRestDTO }: PostGravaRequerimentoRequestRec,
  /** What a step hasn't changed, of what it knows. Without it, the request counts as a whole. */
  left?: string[],
) {
  const {
    CodigoRequerimento,
    CodigoTemplateGed: kind,
    CodigoContexto: context,
    MetadadoRestDTO: sent,
  } = requerimentoGravarRestDTO
  if (!kinds[kind]) return refuse('Este tipo de solicitação não está disponível.')
  mustBeFor(kinds[kind].start, { person, link })
  mustBeCommon(kind, requests.get(person.cpf, CodigoRequerimento)?.kind ?? '')
  mustBeShort(sent)
  // A draft that was deleted meanwhile begins anew.
  if (requests.get(person.cpf, CodigoRequerimento)) {
    const request = findRequest(person, CodigoRequerimento)
    // Another tab or device may have chosen another kind since, or filled in more.
    const its = left?.includes(asKept(kind)) ? request.kind : kind
    const metadata =
      left && its === request.kind ? merge(request.metadata, sent, left, kinds[its]?.data) : sent
    mustBeShort(metadata)
    if (isOpen(request)) return updateRequest(request, { kind: its, context, metadata })
    return refuse(closedAs(request))
  }
  return addRequest(person, { kind, context, metadata: sent, link: link?.registration ?? '' })
}

/** What becomes of a person's requests, in turn: whoever tries the app sees each of them. */
const OUTCOMES: State[] = ['DEFERIDO', 'DEVOLVIDO', 'DEFERIDO_PARCIALMENTE', 'INDEFERIDO']
const SECONDS_TO_DECIDE = 60
/** When what is filed now will be decided. */
export const dueSoon = () => isoDateTime(new Date(now().getTime() + SECONDS_TO_DECIDE * 1000))

export function fileRequest(person: Person, request: Request) {
  if (!isOpen(request)) refuse(closedAs(request))
  // What the answers no longer ask for stays with the person.
  const asked = documentsOf(kinds[request.kind], request.metadata)
  const attachments = request.attachments.filter(
    ({ type, by }) => by || asked.some(({ TipoDocumento }) => TipoDocumento === type),
  )
  const missing = placesOf(kinds[request.kind], request.metadata).find(
    ({ tipos, opcional }) =>
      !opcional && !attachments.some(({ type }) => tipos.some(({ TipoDocumento }) => TipoDocumento === type)),
  )
  if (missing) refuse(`Anexe o documento: ${missing.nome}.`)
  rules.get(request.kind)?.filed?.(request, person)

  const before = requests.of(person.cpf).filter(({ outcome }) => outcome).length
  const returned = request.state === 'DEVOLVIDO'
  return updateRequest(request, {
    state: 'EM_ANALISE',
    attachments,
    note: '',
    known: false,
    due: dueSoon(),
    outcome: returned ? 'DEFERIDO' : OUTCOMES[before % OUTCOMES.length]!,
    dispatches: [
      ...request.dispatches,
      dispatch(returned ? 'Correção recebida. A análise continua.' : 'Solicitação recebida.', 'Recebimento'),
    ],
  })
}

const DECISIONS: Partial<Record<State, string>> = {
  DEFERIDO: '<p>Os documentos foram conferidos e a solicitação foi <strong>deferida</strong>.</p>',
  INDEFERIDO: '<p>A solicitação foi <strong>indeferida</strong>: os documentos não comprovam o pedido.</p>',
  DEVOLVIDO: '<p>O documento anexado está ilegível. Anexe uma nova cópia e envie outra vez.</p>',
}
/** What a decision says where no document was asked for. */
const WITHOUT_DOCUMENTS: typeof DECISIONS = {
  DEFERIDO: '<p>A solicitação foi <strong>deferida</strong>.</p>',
  INDEFERIDO: '<p>A solicitação foi <strong>indeferida</strong>: os dados não conferem com o cadastro.</p>',
  DEVOLVIDO: '<p>Os dados não conferem com o cadastro. Corrija e envie outra vez.</p>',
}
export const dispatch = (
  text: string,
  task: string,
  date = isoDateTime(now()),
  by = 'Coordenação de Cadastro',
) => ({
  Id: `${task}-${date}`,
  TextoDespacho: text,
  responsavel: by,
  dataInicio: date,
  dataFim: date,
  tarefaExecutada: task,
})

function decisionOn(request: Request): { state: State; text: string } {
  const reason = request.outcome?.startsWith('DEFERIDO') && rules.get(request.kind)?.prevented?.(request)
  if (reason)
    return { state: 'INDEFERIDO', text: `<p>A solicitação foi <strong>indeferida</strong>. ${reason}</p>` }
  if (request.outcome === 'DEFERIDO_PARCIALMENTE') {
    const rest = rules.get(request.kind)?.inPart?.(request)
    if (rest)
      return {
        state: request.outcome,
        text: `<p>A solicitação foi <strong>deferida em parte</strong>: ${rest}.</p>`,
      }
  }
  const state = request.outcome === 'DEFERIDO_PARCIALMENTE' ? 'DEFERIDO' : request.outcome!
  return { state, text: (!request.attachments.length && WITHOUT_DOCUMENTS[state]) || DECISIONS[state]! }
}

const isDue = ({ state, due }: Request) => state === 'EM_ANALISE' && due !== '' && due <= isoDateTime(now())
/** Requests as they stand by now: one may have become due since the call began. */
function settled(read: () => Request[]) {
  const found = read()
  if (!found.some(isDue)) return found
  decideDue()
  return read()
}

/** Decides everybody's requests in turn, each at its own moment: a payroll has only what was granted before it closed. */
function decideDue() {
  const due = requests.having('state', 'EM_ANALISE').filter(isDue)
  for (const request of due.sort((a, b) => a.due.localeCompare(b.due)))
    try {
      at(request.due, () => {
        closePayrolls()
        // What another request has brought with it may have had this one decided already.
        const present = requests.get(request.cpf, request.id)
        if (present && isDue(present)) together(() => decide(present))
      })
    } catch (fault) {
      console.error('requerimento', request.id, fault)
      // It is taken up again with the next call, and counts from then. Meanwhile the person can do everything else.
      const present = requests.get(request.cpf, request.id)
      if (present) requests.change(request.cpf, { ...present, due: isoDateTime(now()) })
    }
  closePayrolls()
}
// Also before anybody looks: a leader sees what their team is granted.
whenDue(decideDue)

function decide(request: Request) {
  const { state, text } = decisionOn(request)
  const toCorrect = request.attachments.length
    ? 'Anexe uma nova cópia do documento.'
    : 'Confira os dados da solicitação.'
  conclude(request, state, text, state === 'DEVOLVIDO' ? toCorrect : '')
}

/** What was decided and why, the message and what comes of it stand together. */
export function conclude(request: Request, state: State, text: string, note = '') {
  const decided = updateRequest(request, {
    state,
    due: '',
    note,
    dispatches: [...request.dispatches, dispatch(text, 'Análise')],
  })
  const { granted, refused, next } = rules.get(request.kind) ?? {}
  const rest = (state === 'DEFERIDO' && next?.(request)) || ''
  put(request.cpf, {
    from: 'Coordenação de Cadastro',
    subject: `${kinds[request.kind]?.name ?? request.name}: ${situations[state].toLowerCase()}`,
    html: `${text}${rest && `<p>${rest}</p>`}${aboutLink(linkIn(request))}${wayTo(`SolicitacaoDetalhe?NumeroRequerimento=${request.id}`, `Ver a solicitação nº ${request.id}`)}`,
  })
  if (state !== 'DEVOLVIDO') (state === 'INDEFERIDO' ? refused : granted)?.(decided, byCpf(request.cpf)!)
}

// A request as the app's records hold it.

export const asListItem = (request: Request) =>
  ListaRequerimentoRestDTOItemRec({
    CodigoRequerimento: request.id,
    CodigoPacoteRequerimento: String(request.id),
    Estado: request.state,
    Situacao: situations[request.state],
    DataCriacao: request.created,
    DataModificacao: request.modified,
    CodigoTemplateGed: request.kind,
    DescricaoCodigoTemplateGed: kinds[request.kind]?.name ?? request.name,
    CodigoModuloResponsavel: 'REQUERIMENTO',
    CodigoSistemaOrigem: 'MIRTAL',
    VinculoServidor: request.link,
    Assunto: [kinds[request.kind]?.about ?? []]
      .flat()
      .flatMap(code => getValores(request.metadata, code))
      .join(', '),
  })

export const asAttachments = (request: Request | undefined) =>
  request?.attachments.map(({ type, document, by = '' }) =>
    AnexoItemRec({
      CodigoRequerimento: request.id,
      CodigoTemplateGed: type,
      CodigoDocumentoAnexo: String(document),
      NomeDocumento: documentName(request.cpf, document),
      TpResponsavel: by,
    }),
  ) ?? []

/** The request as wizards go on with it; without a request an empty one, whose code is 0. */
export const asDraft = (request: Request | undefined) => ({
  RequerimentoRascunho: PostGravaRequerimentoRequestRec({
    requerimentoGravarRestDTO: requerimentoGravarRestDTORec(
      request && {
        CodigoRequerimento: request.id,
        CodigoTemplateGed: request.kind,
        CodigoContexto: request.context,
        MetadadoRestDTO: request.metadata,
      },
    ),
  }),
  AnexosRascunho: asAttachments(request),
  Estado: request?.state ?? '',
  VinculoServidor: request?.link ?? '',
})

/** The one draft that a start's load tells of, which the person left last. */
export const lastDraftOf = (asking: Asking, kind: string) => asDraft(draftsOf(asking, [kind])[0])

export const asDetail = (request: Request | undefined) =>
  GetRequerimentoPesquisarDetalheResponseRec({
    ServicoDetalharRequerimentoDTO: {
      RequerimentoDetalheRestDTO: {
        CodigoRequerimento: request?.id ?? 0,
        Anexos: asAttachments(request),
        Despachos: request?.dispatches ?? [],
        Requerimento: request ? asListItem(request) : ListaRequerimentoRestDTOItemRec(),
        MetadadoRestDTO: request?.metadata ?? [],
        AguardaCiencia: Boolean(request && isDecided(request) && !request.known),
      },
    },
  })
