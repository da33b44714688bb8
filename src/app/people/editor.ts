import { computed, nextTick, onScopeDispose, reactive, ref, watch } from 'vue'
import type { Inputs, Operation, Outputs } from '../../runtime/contract.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { back, lead, openPath, position, router } from '../../runtime/navigation.ts'
import { callServer, useDataAction, useServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { fixLink } from '../links/links.ts'
import { AlterarVinculoAtual } from '../links/use.ts'
import { conflictCheck } from '../page/conflict-check.ts'
import { typedText } from '../page/typed.ts'

/** Back to the opener, or where there is none, to the way to all these data. */
export const voltar = () =>
  back(client.IsExServidor ? '/mirtal/MeusDadosPessoaisExServidor' : '/mirtal/MeusDadosPessoais')

interface Options<L extends Operation, S extends Operation> {
  /** What the load tells of the editor's own fields. */
  facts: (outputs: Outputs<L>) => Partial<Inputs<S>>
  /** What is wrong with what was typed, by field. */
  check?: (draft: Inputs<S>, outputs: Outputs<L>) => Partial<Record<string, string>>
  /** What goes along that nobody types. */
  along?: () => Partial<Inputs<S>>
  /** What the next screen tells of it. */
  saved?: string
  /** Where it goes from here, if not back to the opener. */
  after?: (reply: Outputs<S>) => unknown
}

/**
 * The fields of one editor. Saving sends these and no other: whatever else the record holds may have changed meanwhile.
 * What is typed waits on this device, also for a closed app, and who leaves with changes is asked.
 */
export function useEditor<L extends Operation, S extends Operation>(
  carregar: L,
  gravar: S,
  { facts, check = () => ({}), along, saved = '', after = voltar }: Options<L, S>,
) {
  const draft = reactive(gravar.inputs.empty()) as Inputs<S>
  const fieldsOf = (outputs: Outputs<L>) => gravar.inputs(facts(outputs)) as Inputs<S>
  const { read, take, isStillSo, ...base } = conflictCheck<object>(draft as object, async read => {
    // Some editors only add, and begin with nothing.
    if (!Object.keys(facts(load.outputs)).length) return read
    load.outputs = (await callServer(carregar)) as Outputs<L>
    return fieldsOf(load.outputs)
  })
  const changed = computed(() => JSON.stringify(draft) !== JSON.stringify(read.value))
  const kept = typedText(location.pathname + location.search)

  let left = kept.read()
  const load = useDataAction(carregar, {
    after(outputs) {
      if (left) {
        read.value = kept.over() ?? fieldsOf(outputs)
        Object.assign(draft, left)
        showMessage('Aqui está o que você digitou e ainda não salvou.', 'Info')
      }
      left = undefined
      take(fieldsOf(outputs))
    },
  })
  watch(draft, () => load.fetched && (changed.value ? kept.keep(draft, read.value) : kept.drop()))
  fixLink()

  let saving = false
  const leaving = ref(false)
  const here = position()
  let goOn: () => unknown = () => {}
  const release = router.beforeEach(({ fullPath }) => {
    // Whoever signs out, or was signed out, is not held back.
    if (!changed.value || !client.TokenJWT) return
    // Once it is saved, the way leads back by itself; two ways at once would end at a wrong address.
    if (saving) return false
    // The question stands where the editor does: while it was on its way, another step back would lead further.
    const steps = position() - here
    goOn = () => (steps ? lead(steps) : openPath(fullPath))
    leaving.value = true
    return false
  })
  onScopeDispose(release)
  function leave() {
    read.value = draft
    kept.drop()
    return goOn()
  }

  const tried = ref(false)
  const problems = computed(() =>
    Object.fromEntries(Object.entries(check(draft, load.outputs)).filter(([, problem]) => problem)),
  )
  const call = useServer()
  /** Whether it can be saved; else it says why, at the fields. */
  async function isReady() {
    tried.value = Object.keys(problems.value).length > 0
    if (!tried.value) return true
    await nextTick()
    document.querySelector<HTMLElement>('main [aria-invalid]')?.focus()
    return false
  }
  async function send() {
    if (!(await isStillSo())) return
    const all = { ...draft, ...along?.() }
    return (await call(gravar as Operation, all, { done: saved, sent: kept.drop })) as Outputs<S>
  }
  async function save() {
    if (!(await isReady())) return
    saving = true
    const reply = await send().finally(() => {
      saving = false
    })
    if (!reply) return
    base.saved()
    // Nobody is held up any longer by what they have just corrected.
    if (client.TemInconsitenciaCadastral) await AlterarVinculoAtual().catch(fault => console.error(fault))
    // Whoever has gone on typing meanwhile stays: that is still to be saved.
    if (changed.value) return kept.keep(draft, read.value)
    await after(reply)
  }

  return reactive({
    draft,
    load,
    /** By field, once the person has tried to save. */
    errors: computed((): Record<string, string | undefined> => (tried.value ? problems.value : {})),
    isReady,
    save,
    leaving,
    leave,
  })
}
