import { computed, ref, type ShallowUnwrapRef, watch } from 'vue'
import type { RequerimentoEmPreenchimentoRec } from '../../records/requests/draft.ts'
import type { ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'
import type { Operation, Screen, ScreenInputs } from '../../runtime/contract.ts'
import { back, backTo, open, place, setSubject, subject } from '../../runtime/navigation.ts'
import type { Fields } from '../../runtime/record.ts'
import { callServer, type DataAction, useDataAction } from '../../runtime/server.ts'
import { client } from '../client.ts'
import type { OwnLoad } from './contract.ts'
import { withSavedHere } from './drafts/saved-here.ts'
import { codeOf, savedElsewhere, unsaved } from './drafts/unsaved.ts'
import { isDraft } from './filed/states.ts'
import type { RequestKind, RequestKinds } from './kinds.ts'
import { leaveOver, sentHere } from './leave.ts'
import { beginsAnew, isOther } from './own-link.ts'
import { CarregarSolicitacao, CarregarSolicitacoes } from './requests.ts'
import { openIn } from './saved.ts'
import { type RequestInHand, type StepOptions, useRequestStep } from './step.ts'

/** A wizard, declared once for all its steps. */
export interface Wizard<F extends Fields = typeof RequerimentoEmPreenchimentoRec.fields>
  extends Pick<StepOptions<F>, 'record' | 'request' | 'variable'>,
    Pick<RequestInHand, 'storedDocuments'> {
  title: string
  /** The code of what a request of it is for, where that differs: it is the title then. */
  purpose?: string
  /** Its kind of request, or those among which the person chooses: `v-model="passo.kind"`. */
  kinds: RequestKinds
  /** Where it begins. Without a start, the first step itself offers the drafts. */
  start?: Screen
  /**
   * Each step's screen and name, in their order. Of several screens for one step the person sees one; a screen that holds
   * several steps stands here several times, and shows the one that `passo.step` tells. A screen that stands aside, such
   * as an editor, isn't named: a step opens it by `passo.next(Editor)`, and it leads back there.
   */
  steps: (readonly [Screen | readonly Screen[], string])[]
}

export type Load = Pick<DataAction<never>, 'status' | 'fetched' | 'error' | 'refresh'> & {
  readonly refused?: boolean
}

/** What the frame of a step needs to know, whoever keeps its request. */
export interface Step extends RequestInHand {
  readonly screen: Screen
  readonly title: string
  /** The names of all steps, and which of them this is: the first is 1, and 0 stands aside. */
  readonly steps: readonly string[]
  readonly step: number
  /** What its kind declares, and what was filled in, for documents and summary. */
  readonly tipo?: RequestKind
  readonly metadados: ListaMetadadoRestDTOItemRec[]
  /** Where what was typed is by now: on this device alone, or in a draft on the server. */
  readonly kept?: 'device' | 'draft'
  /** Whether the wizard begins here and nothing is filled in yet. */
  readonly isBlank?: boolean
  /** What brings the request; one that was never started isn't needed. */
  readonly load?: Load
  /** Whether it shows also where that fails. */
  readonly inHand?: boolean
  /** Whether the step offers what the person left, before it begins anew: no screen before it does. */
  offers?: boolean
  readonly drafts?: Load
  /** What the person left of it, where the step offers it. */
  readonly rascunhos?: ListaRequerimentoRestDTOItemRec[]
  back(): unknown
  /** Back over all steps, once it is sent or where there is nothing to go on with. */
  quit(): unknown
  /** Saves and opens the next step, or the given screen; one that stands aside leads back. */
  next(screen?: Screen): Promise<unknown>
}

/**
 * The request in hand at one of the wizard's steps: the fields of the screen read and write it, and the frame and its blocks
 * take it as `:request`. The step's address names it, so that Back, a reload and a way through another wizard find it again.
 */
export function useWizardStep<F extends Fields = typeof RequerimentoEmPreenchimentoRec.fields>(
  { title, purpose = '', kinds, start, steps, storedDocuments, ...kept }: Wizard<F>,
  screen: Screen,
) {
  const screens = steps.map(([each]) => [each].flat() as Screen[])
  const isHere = (each: Screen[] | undefined) => Boolean(each?.includes(screen))
  const at = isHere(screens[place() - 1]) ? place() - 1 : screens.findIndex(isHere)
  /** How a step opens; its number stands in the address of a screen that holds several. */
  const way = (to: Screen, number = 0) => ({
    subject: request.code,
    place: screens.filter(each => each.includes(to)).length > 1 ? number + 1 : 0,
  })
  const code = codeOf(subject())
  const kind = Object.keys(kinds)
  const first = start ?? screens[0]![0]!
  const request = useRequestStep(screen, {
    ...kept,
    kind,
    kinds,
    code,
    start: at && !code ? first : undefined,
  })
  const quit = () => leaveOver([...screens.flat(), screen], start?.path)
  watch(
    () => request.sent,
    number => sentHere.add(number),
  )
  /** Goes on with the request, or the part of it, that a load has brought. */
  async function take(outputs: object) {
    let saved = openIn(outputs)
    // Nothing is in hand, and the load brings the documents alone: the detail has the rest.
    if (code > 0 && !saved.request && !saved.Estado && !request.inHand)
      saved = openIn(await callServer(CarregarSolicitacao, { NumeroRequerimento: String(code) }))
    if (isOther(saved.VinculoServidor) && (await beginsAnew(saved.VinculoServidor, load))) return
    if (!saved.request && sentHere.has(code)) return quit()
    if (saved.request && !request.inHand) saved.request = await withSavedHere(saved.request)
    // A request of another kind that the address names is not this wizard's to change.
    if (!saved.request || kind.includes(saved.request.CodigoTemplateGed)) return request.resume(saved)
    if (at) await open(first, {}, { replace: true })
  }
  const { ownLoad = CarregarSolicitacao } = screen as OwnLoad
  const taken = ref(false)
  const load = useDataAction(ownLoad as Operation, {
    inputs: () => ({ NumeroRequerimento: String(code) }),
    start: code > 0,
    after: async outputs => {
      await take(outputs)
      taken.value = true
    },
  })
  // What is new here has not been read, and stands in the field that it was typed into.
  watch(
    savedElsewhere,
    saved => load.fetched && saved.code === request.code && !request.sent && load.refresh().catch(() => {}),
  )
  const offers = ref(!start && !at && !code && !request.request.MetadadoRestDTO.length)
  const drafts = useDataAction(CarregarSolicitacoes, {
    inputs: () => ({ PesquisaTipoSolicitacao: kind.length > 1 ? '' : kind[0] }),
    start: offers.value,
    after() {
      const isOnlyHere = unsaved.value.some(item => item.key < 0 && kind.includes(item.kind))
      offers.value = rascunhos.value.length > 0 || isOnlyHere
    },
  })
  // Where the list of requests is closed, nobody is kept from a new one.
  watch(
    () => drafts.closed,
    closed => {
      if (closed) offers.value = false
    },
  )
  const rascunhos = computed(() =>
    drafts.outputs.ListaRequerimentos.filter(
      item =>
        isDraft(item) &&
        kind.includes(item.CodigoTemplateGed) &&
        [client.UserGrMatricula, ''].includes(item.VinculoServidor),
    ),
  )

  const { save } = request
  const frame = {
    screen,
    title: computed(() => request.get(purpose) || title),
    steps: steps.map(([, name]) => name),
    step: at + 1,
    load,
    take,
    taken,
    drafts,
    rascunhos,
    offers,
    storedDocuments,
    quit,
    back() {
      const before = screens[at - 1]?.[0]
      return before ? backTo(before, {}, way(before, at - 1)) : back(at ? first.path : start?.path)
    },
    async save() {
      await save()
      setSubject(request.code)
    },
    async next<S extends Screen>(to?: S, inputs: Partial<ScreenInputs<S>> = {}) {
      await request.save()
      if (at < 0 && !to) return back(first.path)
      const next = to ?? screens[at + 1]?.[0]
      if (next) await open(next, inputs, way(next, at + 1))
    },

    kind: computed({
      get: () => request.request.CodigoTemplateGed,
      set: chosen => {
        request.request.CodigoTemplateGed = chosen
      },
    }),
    tipo: computed((): RequestKind | undefined => kinds[request.request.CodigoTemplateGed]),
    metadados: computed(() => request.request.MetadadoRestDTO),
    isBlank: computed(
      (): boolean => !at && !code && !request.code && !frame.kept.value && !request.attaching,
    ),
    kept: computed(() => {
      if (unsaved.value.some(({ key }) => key === (request.code || subject()))) return 'device'
      return request.code && request.estado === 'RASCUNHO' ? 'draft' : undefined
    }),
  }
  return Object.assign(request, frame) as unknown as typeof request & ShallowUnwrapRef<typeof frame>
}
