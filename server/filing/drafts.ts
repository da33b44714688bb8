import type { ServerDraftFields, serverDraft } from '../../src/app/filing/server-draft.ts'
import {
  type ListaMetadadoRestDTOItemRec,
  requerimentoGravarRestDTORec,
} from '../../src/records/requests/request.ts'
import type { FieldsValue, RecordType } from '../../src/runtime/record.ts'
import type { Link, Person } from '../people/people.ts'
import { refuse } from '../runtime/answer.ts'
import { collection, together } from '../runtime/store.ts'
import { plant, type Sample } from './samples.ts'
import {
  asAttachments,
  fileRequest,
  findRequest,
  isOpen,
  type Request,
  type Rules,
  requestsOf,
  rulesFor,
  saveRequest,
} from './store.ts'

interface Session {
  person: Person
  link?: Link
}
type Draft = FieldsValue<typeof serverDraft>

interface Keeping<D> extends Pick<Rules, 'granted' | 'refused' | 'next'> {
  /** What the record says, for whoever reads requests of any kind. */
  metadados: (draft: D) => ListaMetadadoRestDTOItemRec[]
  /** Why somebody can't begin or send one now; nothing when they can. */
  refusal?: (session: Session) => string | undefined
  /** What a new one begins with. */
  begin?: (session: Session) => Partial<D>
  /** What the server knows better than the app, or keeps from before: it goes over what the app sends. */
  own?: (draft: D, session: Session, before?: D) => Partial<D>
  /** By step, what is wrong with its part of the draft. Nothing is sent with which one of them finds fault. */
  checks?: Record<string, (draft: D, session: Session) => string | false | undefined>
}

/**
 * Requests of one kind that a wizard keeps as records by their `Id`. Each is a request of the common store, under the same
 * number, and its record stands beside it.
 */
export function keepDrafts<F extends ServerDraftFields>(
  kind: string,
  record: RecordType<F>,
  { metadados, refusal, begin, own, checks = {}, ...decided }: Keeping<FieldsValue<F>>,
) {
  type D = FieldsValue<F>
  const records = collection<D>(`rascunho.${kind}`)
  const make = (...parts: Partial<D | Draft>[]): D => record(Object.assign({}, ...parts))
  const put = (request: Request, draft: D) => records.put(request.cpf, { ...draft, id: request.id })

  const asDraft = (request: Request) =>
    make(records.get(request.cpf, request.id) ?? refuse('Solicitação não encontrada.'), {
      Id: request.id,
      Estado: request.state,
      Permissao: isOpen(request) ? ['EDITAR'] : [],
      etapaWizard: '',
      ValidarEtapaWizard: false,
      CamposMantidos: [],
    })
  const find = ({ person }: Session, Id: number) => {
    const request = findRequest(person, Id)
    return request.kind === kind ? request : refuse('Solicitação não encontrada.')
  }
  /** Whoever changes it may be using another link by now. */
  const itsOwn = ({ person }: Session, Id: number): Session => {
    const { link: its } = findRequest(person, Id)
    return { person, link: person.links.find(({ registration }) => registration === its) }
  }
  const check = (draft: D, session: Session, steps = Object.keys(checks)) => {
    const wrong = steps
      .map(step => Object.hasOwn(checks, step) && checks[step]!(draft, session))
      .find(Boolean)
    if (wrong) refuse(wrong)
  }
  const mayBegin = (session: Session) => {
    const reason = refusal?.(session)
    if (reason) refuse(reason)
  }
  rulesFor([kind], {
    ...decided,
    filed(request, person) {
      const session = itsOwn({ person }, request.id)
      // Another one may have been sent since this one began.
      mayBegin(session)
      check(asDraft(request), session)
    },
  })

  return {
    /** What it says, whatever can be done with it by now. */
    read: (session: Session, Id: number) => asDraft(find(session, Id)),
    /** The request with this `Id`, or a new one, with its documents. */
    load(session: Session, Id: number) {
      if (!Id) {
        mayBegin(session)
        return {
          draft: make(begin?.(session) ?? {}, { Permissao: ['EDITAR'] }),
          Anexos: [],
          VinculoServidor: '',
        }
      }
      const request = find(session, Id)
      // Nobody fills in what would be refused once it is sent.
      if (request.state === 'RASCUNHO') mayBegin(itsOwn(session, Id))
      return { draft: asDraft(request), Anexos: asAttachments(request), VinculoServidor: request.link }
    },
    save(session: Session, sent: D) {
      const { Id, etapaWizard, ValidarEtapaWizard, CamposMantidos } = sent as Draft
      // A draft that was deleted meanwhile begins anew.
      const stands = requestsOf(session.person).some(({ id }) => id === Id)
      const before = stands ? records.get(session.person.cpf, Id) : undefined
      if (!before) mayBegin(session)
      const its = before ? itsOwn(session, Id) : session
      // Another tab or device may have saved the same draft since this one read it.
      const fields = Object.entries(before ?? {}).filter(([field]) => CamposMantidos.includes(field))
      const whole = make(sent, Object.fromEntries(fields) as Partial<D>)
      const draft = make(whole, own?.(whole, its, before) ?? {})
      if (ValidarEtapaWizard) check(draft, its, [etapaWizard])
      return together(() => {
        const request = saveRequest(session.person, session.link, {
          requerimentoGravarRestDTO: requerimentoGravarRestDTORec({
            CodigoRequerimento: before && Id,
            CodigoTemplateGed: kind,
            CodigoContexto: 'REQ',
            MetadadoRestDTO: metadados(draft),
          }),
        })
        if (isOpen(request)) put(request, draft)
        return { Id: request.id }
      })
    },
    send(session: Session, Id: number) {
      fileRequest(session.person, find(session, Id))
      return {}
    },
    /** One that a sample person has made before the story begins. */
    plant(person: Person, sample: Omit<Sample, 'kind'>, values: Partial<D>) {
      const draft = make(begin?.({ person, link: person.links[0] }) ?? {}, values)
      put(plant(person, { ...sample, kind, metadata: metadados(draft) }), draft)
    },
  }
}
