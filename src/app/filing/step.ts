import { computed, reactive, ref, watch } from 'vue'
import { RequerimentoEmPreenchimentoRec } from '../../records/requests/draft.ts'
import type { AnexoItemRec } from '../../records/requests/files.ts'
import { PostGravaRequerimentoRequestRec } from '../../records/requests/request.ts'
import type { Action, Screen } from '../../runtime/contract.ts'
import { open, openPath, subject } from '../../runtime/navigation.ts'
import { type Fields, type FieldsValue, fromJson, type RecordType, toJson } from '../../runtime/record.ts'
import { ifRefused, tellTabs, useAction, useServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { type BuscaDocumentosGed, EnviarRequerimento, GravarRequerimento } from './contract.ts'
import { changesOf } from './drafts/changes.ts'
import { keepSavedHere, saidIn } from './drafts/saved-here.ts'
import { useTypedRequest } from './drafts/typed.ts'
import { dropUnsaved, findUnsaved } from './drafts/unsaved.ts'
import { requestFields } from './fields.ts'
import { isSent } from './filed/states.ts'
import type { RequestKinds } from './kinds.ts'
import type { Saved } from './saved.ts'

/** How each request stands, as far as the server has told it: the loads of most steps don't say it. */
const standing = new Map<number, string>()

type JsonVariable = Extract<keyof typeof client, `Json${string}`>

export interface StepOptions<F extends Fields> {
  /** The template code of the request, or all those among which the wizard chooses. */
  kind: string | readonly string[]
  kinds?: RequestKinds
  record?: RecordType<F>
  /** Where the record holds the request. */
  request?: (draft: FieldsValue<F>) => PostGravaRequerimentoRequestRec
  variable?: JsonVariable
  /** The code of the request that the screen was opened for; another one is not taken. */
  code?: number | string
  /** Where the wizard begins: who opens a later step without a request in hand is sent there. */
  start?: Screen
}

/**
 * The request that a wizard's screen works on. It is read from the client variable where the step before left it; what
 * another wizard left there is not taken.
 */
export function useRequestStep<F extends Fields = typeof RequerimentoEmPreenchimentoRec.fields>(
  screen: Screen,
  {
    kind,
    kinds,
    record = RequerimentoEmPreenchimentoRec as unknown as RecordType<F>,
    request: find = draft => (draft as unknown as RequerimentoEmPreenchimentoRec).Requerimento,
    variable = 'JsonRequerimento',
    code = 0,
    start,
  }: StepOptions<F>,
) {
  const codes = [kind].flat()
  const dtoOf = (draft: FieldsValue<F>) => find(draft).requerimentoGravarRestDTO

  function inHandBefore() {
    try {
      const draft = fromJson(record, client[variable])
      const { CodigoTemplateGed, CodigoRequerimento } = dtoOf(draft)
      const isMeant = Boolean(code) && Number(code) === CodigoRequerimento
      return isMeant && codes.includes(CodigoTemplateGed) ? draft : undefined
    } catch {}
  }
  // What was typed and never reached the server counts over what any step has left since.
  const given = Number(code) || subject()
  const inVariable = inHandBefore()
  const waiting = findUnsaved(given || (inVariable ? dtoOf(inVariable).CodigoRequerimento : 0))
  const inHand = waiting && codes.includes(waiting.kind) ? fromJson(record, waiting.record) : inVariable
  if (start && !inHand) open(start, {}, { replace: true })
  const draft = reactive(inHand ?? record()) as FieldsValue<F>
  const dto = dtoOf(draft)
  dto.CodigoTemplateGed ||= codes.length === 1 ? codes[0]! : ''
  dto.CodigoContexto ||= 'REQ'

  /** The next step and the server's loads read there which request is in hand, also while it is still on its way here. */
  function hold() {
    const held = fromJson(record, toJson(record, draft))
    const its = dtoOf(held)
    // Without a kind, no step takes it for what was filled in.
    if (!its.CodigoRequerimento && Number(code) > 0)
      Object.assign(its, { CodigoRequerimento: Number(code), CodigoTemplateGed: '' })
    // Some records tell its code themselves, too.
    if ('CodigoRequerimento' in held) Object.assign(held, { CodigoRequerimento: its.CodigoRequerimento })
    client[variable] = toJson(record, held)
  }
  if (Number(code) > 0) hold()

  const fields = requestFields(dto)

  const changes = changesOf(dto, kinds)
  if (waiting && inHand !== inVariable) changes.takeUp(waiting)

  const sent = ref(0)
  const estado = ref(standing.get(Number(code)) ?? '')

  const filledIn = () =>
    dto.MetadadoRestDTO.map(({ Codigo }) => [Codigo, ...fields.getAll(Codigo).filter(Boolean)]).filter(
      ([, ...values]) => values.length,
    )
  const typed = useTypedRequest({
    waiting: inHand === inVariable ? undefined : waiting,
    own: given < 0 && inHand ? given : 0,
    code: () => dto.CodigoRequerimento,
    take: given => {
      if (!dto.CodigoRequerimento) estado.value = 'RASCUNHO'
      dto.CodigoRequerimento = given
      standing.set(given, estado.value)
    },
    said: () => JSON.stringify([dto.CodigoTemplateGed, filledIn()]),
    isEmpty: () => !filledIn().length,
    isSent: () => sent.value > 0,
    isSending: () => sending.busy,
    isListChanged: changes.isListChanged,
    look: () => ({ known: estado.value, shown, renew, beginAnew }),
    texts() {
      hold()
      const { Request, CodigosMantidos: mantidos } = changes.asSent()
      return {
        kind: dto.CodigoTemplateGed,
        record: toJson(record, draft),
        request: toJson(PostGravaRequerimentoRequestRec, Request),
        says: saidIn(dto.MetadadoRestDTO),
        mantidos,
      }
    },
  })
  watch(draft, () => typed.keep())

  /**
   * Goes on with what the server keeps, except for what the person has typed here since. A request that was sent
   * meanwhile is no draft any more, and shows as it stands.
   */
  function resume({ request: theirs, documents, Estado }: Saved) {
    if (Estado) {
      estado.value = Estado
      standing.set(Number(code) || dto.CodigoRequerimento, Estado)
    }
    if (theirs || estado.value) typed.isDraft = estado.value === 'RASCUNHO'
    const CodigoRequerimento = theirs?.CodigoRequerimento ?? 0
    // A load may bring the documents alone: the request stays as the step before has left it.
    const isSilent = theirs ? !theirs.MetadadoRestDTO.length : !isSent({ Estado })
    if (inHand && isSilent) {
      if (documents?.length) Object.assign(draft, { Anexos: documents })
      return
    }
    if (Number(code) && !CodigoRequerimento && isSent({ Estado })) return showSent(Number(code))
    if (!theirs) return
    if (documents) Object.assign(draft, { Anexos: documents })
    // Who opens it without its number goes on with what they typed, too. Once it is sent, that counts no more.
    const left = findUnsaved(CodigoRequerimento)
    if (Estado === 'EM_ANALISE') {
      if (left) dropUnsaved(left.key)
    } else if (typed.isUnsaved()) {
      if (CodigoRequerimento === dto.CodigoRequerimento) changes.mergeChanges(theirs)
      return
    } else if (left) {
      changes.takeUp(left)
      changes.mergeChanges(theirs)
      return typed.takeUp(left)
    }
    Object.assign(dto, theirs, { CodigoContexto: theirs.CodigoContexto || dto.CodigoContexto })
    changes.read(dto)
    typed.isKnown()
  }

  function showSent(code: number) {
    dropUnsaved(code)
    // What was typed here came too late, and is not kept on the way out.
    typed.isKnown()
    return openPath(`/mirtal/SolicitacaoDetalhe?NumeroRequerimento=${code}`, { replace: true })
  }
  const showIfSent = ifRefused(() => typed.afterRefusal(showSent))

  /** Shows what others have saved, under all that this step has filled in. */
  function renew({ request: theirs, documents }: Partial<Saved> = {}) {
    const isTyped = typed.isUnsaved()
    if (theirs) changes.mergeChanges(theirs)
    if (documents) step.anexos = documents
    if (!isTyped) typed.isKnown()
  }
  async function beginAnew() {
    const before = dto.CodigoRequerimento
    await hand(GravarRequerimento)
    if (dto.CodigoRequerimento !== before) step.anexos = []
    return dto.CodigoRequerimento
  }
  /** What the person sees of it, in whatever order it stands. */
  const shown = () => [
    filledIn().map(String).sort(),
    step.anexos.map(({ CodigoDocumentoAnexo }) => CodigoDocumentoAnexo).sort(),
  ]

  const call = useServer()
  const hand = (action: Action<typeof GravarRequerimento.inputs, typeof GravarRequerimento.outputs>) =>
    typed.hand(() => {
      const given = changes.asSent()
      return arrived =>
        call(screen.uses(action), given, {
          sent({ CodigoRequerimento }) {
            changes.read(given.Request.requerimentoGravarRestDTO)
            keepSavedHere(CodigoRequerimento, given.Request)
            arrived(CodigoRequerimento)
          },
        })
    })
  const saving = useAction(async () => {
    await hand(GravarRequerimento).catch(showIfSent)
    // The next step takes up this request.
    typed.keep()
  })
  const sending = useAction(async () => {
    const isThere = dto.CodigoRequerimento ? await typed.lookAgain() : await hand(GravarRequerimento)
    if (!isThere) await hand(EnviarRequerimento)
    client[variable] = ''
    client.JsonPreparacao = ''
    sent.value = dto.CodigoRequerimento
    standing.delete(sent.value)
    tellTabs()
  })

  const step = reactive({
    /** The wizard's record, and in it the request proper. */
    draft,
    request: dto,
    code: computed(() => dto.CodigoRequerimento),
    anexos: computed({
      get: () => (draft as { Anexos: AnexoItemRec[] }).Anexos,
      set: list => {
        Object.assign(draft, { Anexos: list })
      },
    }),
    /** It came from another step or was typed here: it shows also while the server can't bring it. */
    inHand: Boolean(inHand),
    /** Whether the app may save it by itself. */
    get isDraft() {
      return typed.isDraft
    },
    /** An attachment is on its way to or from the document store: Next waits for it. */
    attaching: false,
    /** The number that the request got when it was sent. */
    sent,

    ...fields,
    /** Its state, as far as the server has told it. */
    estado,
    resume,
    /** Saves the draft on the server. */
    save: saving.run,
    /** Files the request; `sent` is then its number, and nothing of it stays behind on the device. */
    // Nobody is led away while it is on its way.
    send: () => sending.run().catch(showIfSent),
  })
  return step
}

/** What the attachment slots and the frame of a wizard need to know of a request. */
export interface RequestInHand {
  readonly code: number
  anexos: AnexoItemRec[]
  attaching: boolean
  readonly sent: number
  /** Whether it may be saved without the person's going on. */
  readonly isDraft?: boolean
  /** Where it asks for documents that the person has sent before, if elsewhere. */
  readonly storedDocuments?: typeof BuscaDocumentosGed
  save(): Promise<unknown>
  send(): Promise<unknown>
}
