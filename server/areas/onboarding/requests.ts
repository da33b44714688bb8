import { aguardaAssinatura } from '../../../src/app/onboarding/term.ts'
import { formatDate } from '../../../src/app/text/formats.ts'
import { proximoDe } from '../../../src/areas/onboarding/next.ts'
import { contaEm, pendencias } from '../../../src/areas/onboarding/progress.ts'
import { COMPROVANTE_CONTA, codigosDe, passos } from '../../../src/areas/onboarding/sections.ts'
import { setValorItem } from '../../../src/records/requests/metadata.ts'
import {
  type ListaMetadadoRestDTOItemRec,
  MetadadoValorRestDTOItemRec,
} from '../../../src/records/requests/request.ts'
import { addDocument } from '../../filing/documents.ts'
import { asAttachments, findRequest, INGRESSO, type Request, situations } from '../../filing/store.ts'
import type { Person } from '../../people/people.ts'
import { whoIs } from '../../people/taxpayers.ts'
import { refuse } from '../../runtime/answer.ts'

type Metadata = ListaMetadadoRestDTOItemRec[]

export function findOnboarding(person: Person, code: string | number) {
  const request = findRequest(person, code)
  return request.kind === INGRESSO ? request : refuse('Solicitação de ingresso não encontrada.')
}

// What the administration itself writes into a request, beside what the candidate fills in.

/** The account is asked for once the candidate has the paper with which to open it: "Sim". */
export const ACCOUNT_LATER = 'QXCONTADEPOIS'
/** The agency that asks for the candidate, by which people tell their requests apart. */
export const AGENCY = 'QXORGSOL'
/** When the term follows that takes the place of one that was returned. */
export const TERM_DUE = 'QXTERMODEV'

/** The term as the candidate has signed it, and what proves the account. */
export const SIGNED = 'QXTEPOSASS'
export const { TipoDocumento: ACCOUNT_PROOF } = COMPROVANTE_CONTA

/** What the taxpayers' registry says of somebody. */
export const registryOf = (person: Person) => {
  const { cpf, name, mother, birth, sex } = whoIs(person.cpf)!
  return { Cpf: cpf, Nome: name, NomeMae: mother, DataNascimento: formatDate(birth), Sexo: sex }
}

const REGISTRY = {
  CSERV: 'Cpf',
  NOMECIVIL: 'Nome',
  NOMEMAE: 'NomeMae',
  DTNASCI: 'DataNascimento',
  QXSEXO: 'Sexo',
} as const
const OWN = [...Object.keys(REGISTRY), ACCOUNT_LATER, TERM_DUE, AGENCY]

/** The registry's word counts, whatever the app sends. */
const withRegistry = (metadata: Metadata, person: Person) =>
  Object.entries(REGISTRY).reduce(
    (all, [code, name]) => setValorItem(all, code, registryOf(person)[name]),
    metadata,
  )

/** Values travel with this mark, which a value that the candidate changes loses. */
const KEPT = 'guardado'
const mark = (metadata: Metadata, ClassName: string) =>
  metadata.map(({ Codigo, MetadadoValorRestDTO }) => ({
    Codigo,
    MetadadoValorRestDTO: MetadadoValorRestDTO.map(value =>
      MetadadoValorRestDTOItemRec({ ...value, ClassName }),
    ),
  }))
export const forApp = (metadata: Metadata, person: Person) =>
  mark(withRegistry(metadata, person), KEPT).filter(({ MetadadoValorRestDTO }) => MetadadoValorRestDTO.length)

const sections = passos.flatMap(({ secoes }) => secoes.map(codigosDe))
const isChanged = ({ MetadadoValorRestDTO: values }: Metadata[number]) =>
  !(values.length && values.every(({ ClassName }) => ClassName === KEPT))
/**
 * The whole request comes back with each save: another tab or device may have changed what this one left as it was. What a
 * section holds changes as one.
 */
export function merge(stored: Metadata, sent: Metadata, person: Person) {
  const own = new Set(sent.filter(isChanged).map(({ Codigo }) => Codigo))
  for (const codes of sections) if (codes.some(code => own.has(code))) for (const code of codes) own.add(code)
  for (const code of OWN) own.delete(code)
  const changed = sent.filter(({ Codigo }) => own.has(Codigo))
  const rest = stored.filter(({ Codigo }) => !own.has(Codigo))
  return withRegistry([...rest, ...mark(changed, '')], person)
}

export const has = ({ attachments }: Request, wanted: string, by?: 'GST') =>
  attachments.some(attachment => attachment.type === wanted && (!by || attachment.by === by))

const filledIn = (request: Request, person?: Person) => ({
  metadados: person ? withRegistry(request.metadata, person) : request.metadata,
  anexos: asAttachments(request),
})
/** What lacks, by its step. */
export const lacksOf = (request: Request, person: Person) => pendencias(filledIn(request, person))

/** Whether the account is still to be sent, now that the candidate can open it. */
export const awaitsAccount = (request: Request) =>
  has(request, 'QXDECABECTA', 'GST') && !contaEm(filledIn(request))
export const isSigned = (request: Request) => request.state === 'DEFERIDO' && has(request, SIGNED)
/** Whether a term waits to be signed in the app. */
export const awaitsSignature = (request: Request) => aguardaAssinatura(request.state, asAttachments(request))

/** The one thing to do next, by the name under which the home knows it. */
export const nextOf = (request: Request, person: Person) =>
  proximoDe(situations[request.state], filledIn(request, person))

export const canWithdraw = (request: Request) =>
  !['CANCELADO', 'INDEFERIDO'].includes(request.state) && !isSigned(request)

/** A paper that the managing unit attaches. */
const paperFor = (cpf: string, type: string, name: string) => ({
  type,
  document: addDocument(cpf, type, name).id,
  by: 'GST' as const,
})
export const term = (cpf: string) => paperFor(cpf, 'TEPOS', 'Termo de posse.pdf')
export const accountPaper = (cpf: string) =>
  paperFor(cpf, 'QXDECABECTA', 'Declaração para abertura de conta.pdf')
