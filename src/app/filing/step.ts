import { promiseTimeout, useEventListener } from '@vueuse/core'
import { computed, onScopeDispose, reactive, ref, watch } from 'vue'
import { online } from '../../device/network.ts'
import { RequerimentoEmPreenchimentoRec } from '../../records/requests/draft.ts'
import type { AnexoItemRec } from '../../records/requests/files.ts'
import type {
  PostGravaRequerimentoRequestRec,
  requerimentoGravarRestDTORec,
} from '../../records/requests/request.ts'
import type { Action, Screen } from '../../runtime/contract.ts'
import { open, openPath, router } from '../../runtime/navigation.ts'
import { type Fields, type FieldsValue, fromJson, type RecordType, toJson } from '../../runtime/record.ts'
import { useAction, useServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { EnviarRequerimento, GravarRequerimento } from './contract.ts'
import { requestFields } from './fields.ts'
import { saveLeft } from './left.ts'

type JsonVariable = Extract<keyof typeof client, `Json${string}`>

export interface StepOptions<F extends Fields> {
  /** The template code of the request, or all those among which the wizard chooses. */
  kind: string | readonly string[]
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
    record = RequerimentoEmPreenchimentoRec as unknown as RecordType<F>,
    request: find = draft => (draft as unknown as RequerimentoEmPreenchimentoRec).Requerimento,
    variable = 'JsonRequerimento',
    code = 0,
    start,
  }: StepOptions<F>,
) {
  const kinds = [kind].flat()
  const dtoOf = (draft: FieldsValue<F>) => find(draft).requerimentoGravarRestDTO

  function kept() {
    try {
      const draft = fromJson(record, client[variable])
      const { CodigoTemplateGed, CodigoRequerimento } = dtoOf(draft)
      const isMeant = !Number(code) || Number(code) === CodigoRequerimento
      return isMeant && kinds.includes(CodigoTemplateGed) ? draft : undefined
    } catch {}
  }
  const inHand = kept()
  if (start && !inHand) open(start, {}, { replace: true })
  const draft = reactive(inHand ?? record()) as FieldsValue<F>
  const dto = dtoOf(draft)
  dto.CodigoTemplateGed ||= kinds.length === 1 ? kinds[0]! : ''
  dto.CodigoContexto ||= 'REQ'

  const fields = requestFields(dto)

  const sent = ref(0)
  // Every change is kept at once: phones end the app behind their camera, and people reload.
  function keep() {
    if (!sent.value) client[variable] = toJson(record, draft)
  }
  watch(draft, keep)

  /** Whether the person has typed something since the server last took the request. */
  let unsaved = Boolean(inHand) && !dto.CodigoRequerimento
  useEventListener(document, ['input', 'change'], () => {
    unsaved = true
  })

  /** What the administration has seen changes only when the person goes on. */
  let isDraft = true

  const call = useServer()
  async function hand(action: Action<typeof GravarRequerimento.inputs, typeof GravarRequerimento.outputs>) {
    const outputs = await call(screen.uses(action), { Request: find(draft) })
    dto.CodigoRequerimento = outputs.CodigoRequerimento
    unsaved = false
  }
  const saving = useAction(async () => {
    await hand(GravarRequerimento)
    // The next step takes up this request.
    keep()
  })
  const sending = useAction(async () => {
    await hand(EnviarRequerimento)
    client[variable] = ''
    client.JsonPreparacao = ''
    sent.value = dto.CodigoRequerimento
  })

  // Who goes back instead of on finds what they typed as a draft.
  const forget = router.beforeEach(async () => {
    const isEmpty = dto.MetadadoRestDTO.every(({ Codigo }) => !fields.get(Codigo))
    if (!unsaved || !isDraft || sent.value || isEmpty) return
    const saved = saveLeft(screen, find(draft))
    // A new draft is to stand in the list that opens next, but nobody waits long for it.
    if (!dto.CodigoRequerimento && online.value)
      dto.CodigoRequerimento = await Promise.race([saved, promiseTimeout(3000).then(() => 0)])
  })
  onScopeDispose(forget)

  return reactive({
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
    /** An attachment is on its way to or from the document store: Next waits for it. */
    attaching: false,
    /** The number that the request got when it was sent. */
    sent,

    ...fields,
    /**
     * Goes on with what the server keeps, except for what the person has typed here since. A request that was sent
     * meanwhile is no draft any more, and shows as it stands.
     */
    resume({ RequerimentoRascunho, AnexosRascunho }: SavedDraft, Estado = 'RASCUNHO') {
      isDraft = Estado === 'RASCUNHO'
      const { CodigoRequerimento } = RequerimentoRascunho.requerimentoGravarRestDTO
      if (Number(code) && !CodigoRequerimento)
        return openPath(`/mirtal/SolicitacaoDetalhe?NumeroRequerimento=${code}`, { replace: true })
      Object.assign(draft, { Anexos: AnexosRascunho })
      if (!inHand) Object.assign(dto, RequerimentoRascunho.requerimentoGravarRestDTO)
    },
    /** Saves the draft on the server. */
    save: saving.run,
    /** Files the request; `sent` is then its number, and nothing of it stays behind on the device. */
    send: sending.run,
  })
}

interface SavedDraft {
  RequerimentoRascunho: { requerimentoGravarRestDTO: Partial<requerimentoGravarRestDTORec> }
  AnexosRascunho: AnexoItemRec[]
}

/** What the attachment slots and the frame of a wizard need to know of a request. */
export interface RequestInHand {
  readonly code: number
  anexos: AnexoItemRec[]
  attaching: boolean
  readonly sent: number
  save(): Promise<unknown>
  send(): Promise<unknown>
}
