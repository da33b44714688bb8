import { computed, reactive, ref, watch } from 'vue'
import type { AnexoItemRec } from '../../records/requests/files.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'
import { byApp, type Operation, type Screen } from '../../runtime/contract.ts'
import { back, backTo, open, openPath, subject, updateAddress, useInputs } from '../../runtime/navigation.ts'
import { type FieldsValue, fromJson, type RecordType, toJson } from '../../runtime/record.ts'
import { ifRefused, useAction, useDataAction, useServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { mergeChanges } from '../page/three-way-merge.ts'
import type { BuscaDocumentosGed } from './contract.ts'
import { saidIn } from './drafts/saved-here.ts'
import { useTypedRequest } from './drafts/typed.ts'
import { codeOf, dropUnsaved, findUnsaved, savedElsewhere, unsaved } from './drafts/unsaved.ts'
import { detailAt } from './hand-over.ts'
import type { RequestKind } from './kinds.ts'
import { leaveOver, sentHere } from './leave.ts'
import { beginsAnew, isOther } from './own-link.ts'
import { type ServerDraftFields, type savingOf, type sendingOf, serverDraft } from './server-draft.ts'
import type { Step } from './wizard.ts'

/** A wizard whose request the server keeps by its `Id`, as a record of its own instead of metadata. */
export interface DraftWizard<F extends ServerDraftFields> {
  title: string
  /** The code of its kind of request, and what that declares. */
  codigo: string
  tipo: RequestKind
  record: RecordType<F>
  /** What the draft says, under the codes that its kind names. */
  metadados(draft: FieldsValue<F>): ListaMetadadoRestDTOItemRec[]
  /** Where Back leads from the first step when nothing is before it. */
  start: Screen
  save: ReturnType<typeof savingOf<F>>
  send: ReturnType<typeof sendingOf>
  /** Where it asks for documents that the person has sent before, if at an address of its own. */
  storedDocuments?: typeof BuscaDocumentosGed
  /**
   * Each step's screen, name and load, in their order. The load brings the draft in the output of its type, and the
   * documents in `Anexos`, and tells in `VinculoServidor` under which link the request stands. With a code, the
   * server looks at that part of the draft before the person goes on.
   */
  steps: (readonly [screen: Screen, name: string, load: Operation, etapa?: string])[]
}

/** Each draft as the last step had it, by its `Id`. */
const lastRead = new Map<number, FieldsValue<typeof serverDraft>>()

/**
 * One step of such a wizard: its fields change the `draft`, and the frame takes it as `:request`. Next saves what the
 * server has found good; whoever goes back or leaves finds everything as they left it.
 */
export function useDraftStep<F extends ServerDraftFields>(
  wizard: DraftWizard<F>,
  screen: Screen,
  /** What the step changes in each draft that the load brings. */
  after: (draft: FieldsValue<F>) => unknown = () => {},
) {
  // In here, a draft is no more than what all of them have.
  const { title, codigo, tipo, record, metadados, start, save, send, steps } =
    wizard as unknown as DraftWizard<typeof serverDraft>
  const at = steps.findIndex(([each]) => each === screen)
  const [, , carregar, etapa = ''] = steps[at]!
  const hasId = 'Id' in screen.inputs.fields
  const entrada = useInputs(screen) as { Id?: number }
  /** Its `Id`; a new draft that only this device has is named below 0. */
  const given = entrada.Id || codeOf(subject()) || subject()
  const first = steps[0]![0]
  if (at && hasId && !given) void open(first, {}, { replace: true })

  // Where no address names the draft, each link has one.
  const found =
    given || hasId
      ? findUnsaved(given)
      : unsaved.value.find(({ kind, link }) => kind === codigo && link === client.UserGrMatricula)
  const waiting = found?.kind === codigo ? found : undefined
  const draft = reactive(waiting ? fromJson(record, waiting.record) : record())
  draft.Id ||= Math.max(given, 0)
  /** With a code the server looks before it saves. */
  const ask = (etapaWizard: string) =>
    Object.assign(draft, { etapaWizard, ValidarEtapaWizard: Boolean(etapaWizard) })

  const fields = Object.keys(record.fields).filter(field => !(field in serverDraft)) as (keyof typeof draft)[]
  const asTexts = () => new Map(fields.map(field => [field, JSON.stringify(draft[field])]))
  /** What the server has, as far as this step knows; what was typed before the page loaded again is not among it. */
  let known = asTexts()
  if (waiting) for (const field of fields) if (!draft.CamposMantidos.includes(field)) known.delete(field)
  const isKept = (field: keyof typeof draft) => known.get(field) === JSON.stringify(draft[field])
  /** What was typed here, over what the server has by now. Of a list, that is each thing by itself. */
  const overSaved = (field: keyof typeof draft, saved: unknown) =>
    Array.isArray(saved) && known.has(field)
      ? mergeChanges(JSON.parse(known.get(field)!), draft[field], saved)
      : draft[field]
  /** The draft as it is saved: another tab or device may have changed what this step has not. */
  const asSaved = () => ({ ...draft, CamposMantidos: fields.filter(isKept) })

  const sent = ref(0)
  /** Where no address names the draft, the server says after sending that there is none to go on with. */
  const unnamed = `${codigo} ${client.UserGrMatricula}`
  const quit = () =>
    leaveOver(
      steps.map(([each]) => each),
      start.path,
    )
  const typed = useTypedRequest({
    waiting,
    own: Math.min(given || waiting?.key || 0, 0),
    code: () => draft.Id,
    take: Id => {
      draft.Id = Id
    },
    said() {
      return JSON.stringify([...asTexts()])
    },
    isSent: () => sent.value > 0,
    isSending: () => sending.busy,
    isListChanged: () => fields.some(field => Array.isArray(draft[field]) && !isKept(field)),
    look: () => ({ known: draft.Estado, shown, renew: () => load.refresh(), asksItself: true, beginAnew }),
    texts() {
      const unchecked = { ...asSaved(), etapaWizard: '', ValidarEtapaWizard: false }
      const text = toJson(record, unchecked)
      const { name, version } = byApp(save)
      const says = saidIn(metadados(draft))
      return { kind: codigo, record: text, request: text, says, action: { name, version } }
    },
  })
  watch(draft, () => typed.keep())
  /** There is nothing left to fill in. */
  function showSent(Id: number) {
    dropUnsaved(Id)
    typed.isKnown()
    return sentHere.has(Id) ? quit() : openPath(detailAt(tipo, Id), { replace: true })
  }

  const anexos = ref<AnexoItemRec[]>([])
  const output = Object.entries(carregar.outputs.fields).find(
    ([, type]) => (type as typeof record).fields === record.fields,
  )![0]
  const taken = ref(false)
  const load = useDataAction(carregar, {
    inputs: () => ({ ...(hasId && { Id: draft.Id }) }),
    async after(outputs) {
      const link = String(outputs.VinculoServidor ?? '')
      if (isOther(link) && (await beginsAnew(link, load))) return
      const told = outputs[output] as FieldsValue<typeof serverDraft>
      // A load may say nothing of the draft: it stays as the step before has left it.
      const isTold = toJson(record, told) !== toJson(record, record())
      const saved = isTold ? told : (lastRead.get(draft.Id) ?? told)
      if (hasId && isTold) saved.Id ||= draft.Id
      if ((saved.Id || sentHere.has(saved.Id)) && !saved.Permissao.includes('EDITAR'))
        return showSent(saved.Id)
      anexos.value = outputs.Anexos as AnexoItemRec[]
      if (!saved.Id && (at || draft.Id)) {
        taken.value = true
        // What is in hand stays: the load tells nothing of it, or it was deleted elsewhere and begins anew once it is saved.
        return draft.Id ? undefined : open(first, {}, { replace: true })
      }
      // Another one has begun.
      sentHere.delete(unnamed)
      typed.isDraft = ['', 'RASCUNHO'].includes(saved.Estado)
      // What was typed here since counts over what the server has.
      const own = typed.isUnsaved() ? fields.filter(field => !isKept(field)) : []
      const typedHere = own.length
        ? Object.fromEntries(['Id' as const, ...own].map(field => [field, overSaved(field, saved[field])]))
        : {}
      Object.assign(draft, saved)
      after(draft as FieldsValue<F>)
      known = asTexts()
      Object.assign(draft, typedHere)
      // A new one has no name yet, and would pass for the next.
      if (draft.Id) lastRead.set(draft.Id, { ...draft })
      if (!own.length) typed.isKnown()
      taken.value = true
      ask(etapa)
    },
  })

  watch(
    () => load.refused,
    refused => refused && sentHere.has(unnamed) && quit(),
  )

  const call = useServer()
  async function hand(asked = '') {
    ask(asked)
    try {
      await typed.hand(() => {
        const handed = asTexts()
        const Request = fromJson(record, toJson(record, asSaved()))
        return arrived =>
          call(
            screen.uses(save),
            { Request },
            {
              sent({ Id }) {
                known = handed
                lastRead.set(Id, { ...draft, Id })
                arrived(Id)
              },
            },
          )
      })
    } finally {
      ask(etapa)
    }
    // What is on its way may not have this yet.
    if (load.status === 'loading') load.refresh().catch(() => {})
    // Without it, Back would lead to a new draft.
    if (hasId) updateAddress(screen, { ...entrada, Id: draft.Id })
    typed.keep()
  }
  watch(savedElsewhere, ({ code }) => code === draft.Id && !sent.value && load.refresh().catch(() => {}))
  const showIfSent = ifRefused(() => typed.afterRefusal(showSent))
  const saving = useAction((asked?: string) => hand(asked).catch(showIfSent))
  async function beginAnew() {
    const before = draft.Id
    await hand()
    if (draft.Id !== before) anexos.value = []
    return draft.Id
  }
  /** What the person sees of it. */
  const shown = () => [
    ...asTexts(),
    ...anexos.value.map(({ CodigoDocumentoAnexo }) => CodigoDocumentoAnexo).sort(),
  ]
  const sending = useAction(async () => {
    const isThere = draft.Id ? await typed.lookAgain() : false
    if (!isThere) {
      if (!draft.Id || typed.isUnsaved()) await hand()
      await call(send, { Id: draft.Id }, {})
    }
    dropUnsaved(draft.Id)
    sentHere.add(draft.Id)
    if (!hasId) sentHere.add(unnamed)
    sent.value = draft.Id
  })

  const step = reactive({
    screen,
    title,
    tipo,
    steps: steps.map(([, name]) => name),
    step: at + 1,
    load,
    taken,
    inHand: Boolean(waiting),
    draft,
    code: computed(() => draft.Id),
    metadados: computed(() => metadados(draft)),
    anexos,
    attaching: false,
    storedDocuments: wizard.storedDocuments,
    sent,
    get isDraft() {
      return typed.isDraft
    },
    isBlank: computed((): boolean => !at && !draft.Id && !step.kept && !step.attaching),
    kept: computed(() => {
      if (unsaved.value.some(({ key }) => key === (draft.Id || subject()))) return 'device'
      return draft.Id && draft.Estado === 'RASCUNHO' ? 'draft' : undefined
    }),
    /** Saves it as it stands, also while it is half done. */
    save: () => saving.run(),
    // Nobody is led away while it is on its way.
    send: () => sending.run().catch(showIfSent),
    back() {
      const before = steps[at - 1]?.[0]
      return before ? backTo(before, {}, { subject: draft.Id }) : back(start.path)
    },
    quit,
    async next(to?: Screen) {
      // What is being saved already is not looked at.
      if (saving.busy) await saving.run()
      if (etapa || !draft.Id || typed.isUnsaved()) await saving.run(etapa)
      const next = to ?? steps[at + 1]?.[0]
      if (next) await open(next, hasId ? { Id: draft.Id } : {})
    },
  })
  return step as unknown as Omit<typeof step, 'draft'> & Step & { draft: FieldsValue<F> }
}
