import { computed, onScopeDispose, reactive, ref, watch } from 'vue'
import { leaveFor, stepOf } from '../../../app/filing/steps.ts'
import { typedText } from '../../../app/page/typed.ts'
import { updateAddress, useInputs } from '../../../runtime/navigation.ts'
import { fromJson, toJson } from '../../../runtime/record.ts'
import { call, useDataAction, useServer } from '../../../runtime/server.ts'
import { MinhaSaude } from '../contract.ts'
import {
  type Anamnese2AntecedentesPessoais,
  GravarFormularioAnamnese,
  ObterFormularioAnamnese,
  parts,
} from './contract.ts'
import { ConverterListaGetToPost } from './convert.ts'
import { FormularioAnamneseRec } from './records.ts'

const textOf = (form: FormularioAnamneseRec) => toJson(FormularioAnamneseRec, form)
const posted = (codFormulario: number, text: string, Concluido = false) => ({
  CodFormulario: codFormulario,
  Formulario: ConverterListaGetToPost(text),
  Concluido,
})

/** One after the other: an older text must not arrive after a newer one. */
let saving: Promise<unknown> = Promise.resolve()

/**
 * The one questionnaire of this number, whichever part is open. What the person answers waits on the device until the server
 * has it, and counts over what the server tells; it is saved whenever a part is left, without keeping anybody waiting.
 */
export function useFormulario(codFormulario: number, trazido = '', onLoad = () => {}) {
  const kept = typedText(`anamnese.${codFormulario}`)
  const waiting = kept.read() as { text: string } | undefined
  const text = waiting?.text ?? trazido
  const form = reactive(fromJson(FormularioAnamneseRec, text))
  /** What the server has. */
  let known = waiting ? '' : text
  const isHere = ref(Boolean(text))

  const carregar = useDataAction(ObterFormularioAnamnese, {
    start: !trazido || Boolean(waiting),
    inputs: () => ({ codFormulario }),
    after({ formularioAnamnese }) {
      if (!isHere.value) {
        known = textOf(formularioAnamnese)
        Object.assign(form, formularioAnamnese)
        isHere.value = true
      }
      onLoad()
    },
  })

  watch(
    form,
    () => {
      const text = textOf(form)
      if (text === known) kept.drop()
      else if (isHere.value) kept.keep({ text })
    },
    { flush: 'sync' },
  )

  const left = () => (kept.read() as { text: string } | undefined)?.text
  /** What was typed meanwhile stays until it is saved itself. */
  function saved(text: string) {
    known = text
    if (left() === text) kept.drop()
  }
  function save() {
    saving = saving.then(async () => {
      const text = left()
      if (!text) return
      await call(GravarFormularioAnamnese, posted(codFormulario, text))
      saved(text)
    })
    // It stays on the device, and goes with the next one.
    saving = saving.catch(() => {})
  }
  if (waiting) save()
  onScopeDispose(save)

  const send = useServer()
  async function concluir() {
    await saving
    const text = textOf(form)
    const sent = () => saved(text)
    await send(GravarFormularioAnamnese, posted(codFormulario, text, true), {
      done: 'Questionário concluído. Obrigado!',
      sent,
    })
  }
  return { form, isHere, carregar, concluir, text: () => textOf(form) }
}

/** The parts in which nothing was answered, by name. */
const emBranco = (form: FormularioAnamneseRec) =>
  Object.values(form)
    .map(secao => Object.values(secao).some(resposta => resposta === 'S' || resposta === 'N'))
    .flatMap((isAnswered, at) => (isAnswered ? [] : parts[at]![1]))

/** One part of the questionnaire, as the frame of all forms in steps takes it. */
export function useParte(screen: (typeof parts)[number][0], onLoad?: () => void) {
  const { codFormulario, podeEditarAnamnese, anamneseSerializada } = useInputs(
    screen as typeof Anamnese2AntecedentesPessoais,
  )
  const { form, isHere, carregar, concluir, text } = useFormulario(codFormulario, anamneseSerializada, onLoad)
  // Once: by the time somebody comes back here, another part may know more.
  if (anamneseSerializada) updateAddress(screen, { codFormulario, podeEditarAnamnese })

  const passo = stepOf('Questionário de saúde', parts, screen, {
    start: MinhaSaude,
    load: isHere.value ? undefined : carregar,
    inputs: {
      codFormulario,
      podeEditarAnamnese,
      get anamneseSerializada() {
        return text()
      },
    },
    async send() {
      await concluir()
      await leaveFor(parts, MinhaSaude)
    },
  })
  return { passo, form, codFormulario, text, emBranco: computed(() => emBranco(form)) }
}
