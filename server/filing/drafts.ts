import type { ServerDraftFields, serverDraft } from '../../src/app/filing/server-draft.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../src/records/requests/request.ts'
import { requerimentoGravarRestDTORec } from '../../src/records/requests/request.ts'
import type { FieldsValue, RecordType } from '../../src/runtime/record.ts'
import type { Caller } from '../runtime/answer.ts'
import { refuse } from '../runtime/answer.ts'
import { collection, together } from '../runtime/store.ts'
import {
  asAttachments,
  fileRequest,
  findRequest,
  isOpen,
  type Request,
  type Rules,
  rulesFor,
  saveRequest,
} from './store.ts'

type Session = Pick<Caller, 'person' | 'link'>
type Draft = FieldsValue<typeof serverDraft>

/**
 * Requests of one kind that a wizard keeps as records by their `Id`. Each is a request of the common store, under the same
 * number, and its record stands beside it.
 */
export function keepDrafts<F extends ServerDraftFields>(
  kind: string,
  {
    record,
    metadados,
    begin,
    check,
    ...decided
  }: Pick<Rules, 'granted' | 'refused'> & {
    record: RecordType<F>
    /** What the record says, for whoever reads requests of any kind. */
    metadados: (draft: FieldsValue<F>) => ListaMetadadoRestDTOItemRec[]
    /** What a new one begins with. */
    begin: (session: Session) => Partial<FieldsValue<F>>
    /** Why a step can't be left as it is, or the whole can't be sent; nothing when it can. */
    check: (draft: FieldsValue<F>, etapa: string, session: Session) => string | undefined
  },
) {
  const records = collection<FieldsValue<F>>(`rascunho.${kind}`)
  const asDraft = (request: Request): FieldsValue<F> => {
    const kept = records.get(request.cpf, request.id) ?? refuse('Solicitação não encontrada.')
    const own = { Id: request.id, Estado: request.state, Permissao: isOpen(request) ? ['EDITAR'] : [] }
    return record({ ...kept, ...own, etapaWizard: '', ValidarEtapaWizard: false } as never)
  }
  rulesFor([kind], {
    ...decided,
    filed(request, person) {
      const wrong = check(asDraft(request), '', {
        person,
        link: person.links.find(({ registration }) => registration === request.link),
      })
      if (wrong) refuse(wrong)
    },
  })

  const find = (session: Session, Id: number) => {
    const request = findRequest(session.person, Id)
    return request.kind === kind ? request : refuse('Solicitação não encontrada.')
  }

  return {
    asDraft,
    /** Puts a record beside a request that is there already. */
    put: (request: Request, values: Partial<FieldsValue<F>>) =>
      records.put(request.cpf, { ...record(values), id: request.id }),
    /** The request with this `Id`, or a new one, with its documents. */
    load(session: Session, Id: number) {
      if (!Id) return { draft: record({ ...begin(session), Permissao: ['EDITAR'] } as never), Anexos: [] }
      const request = find(session, Id)
      return { draft: asDraft(request), Anexos: asAttachments(request) }
    },
    save(session: Session, draft: FieldsValue<F>) {
      const { Id, etapaWizard, ValidarEtapaWizard } = draft as Draft
      const wrong = ValidarEtapaWizard && check(draft, etapaWizard, session)
      if (wrong) refuse(wrong)
      return together(() => {
        const request = saveRequest(session.person, session.link, {
          requerimentoGravarRestDTO: requerimentoGravarRestDTORec({
            CodigoRequerimento: Id,
            CodigoTemplateGed: kind,
            CodigoContexto: 'REQ',
            MetadadoRestDTO: metadados(draft),
          }),
        })
        if (isOpen(request)) records.put(session.person.cpf, { ...draft, id: request.id })
        return { Id: request.id }
      })
    },
    /** Sends it once, however often it is asked to. */
    send(session: Session, Id: number) {
      fileRequest(session.person, find(session, Id))
      return {}
    },
  }
}
