import { computed, onScopeDispose, reactive, ref, watch } from 'vue'
import { leaveFor, stepOf } from '../../../app/filing/steps.ts'
import { conflictsOf, isSame, mergeChanges } from '../../../app/page/three-way-merge.ts'
import { typedText } from '../../../app/page/typed.ts'
import { showMessage } from '../../../runtime/feedback.ts'
import { updateAddress, useInputs } from '../../../runtime/navigation.ts'
import { fromJson, toJson } from '../../../runtime/record.ts'
import { callServer, useDataAction, useServer } from '../../../runtime/server.ts'
import { MinhaSaude } from '../contract.ts'
import {
  type Anamnese2AntecedentesPessoais,
  GravarFormularioAnamnese,
  ObterFormularioAnamnese,
  parts,
} from './contract.ts'
import { ConverterListaGetToPost } from './convert.ts'
import { type Lista, listas } from './lists.ts'
import { FormularioAnamneseRec, type HistoricoOcupacionalRec } from './records.ts'

const textOf = (form: FormularioAnamneseRec) => toJson(FormularioAnamneseRec, form)
type Secao = keyof FormularioAnamneseRec
/** One for each part, in their order. */
const secoes = Object.keys(FormularioAnamneseRec.fields) as Secao[]

/** The whole questionnaire, and the sections of it that the server doesn't have yet, with what it had of them before. */
interface Waiting {
  text: string
  secoes: Secao[]
  lido: string
}
const posted = (codFormulario: number, { text, secoes }: Waiting, Concluido = false) => ({
  CodFormulario: codFormulario,
  Formulario: ConverterListaGetToPost(text),
  Secoes: secoes,
  Concluido,
})

/** Whoever has said no on one device, and has told of a job on another, has had one. */
function comListas(secao: object) {
  const dita = secao as HistoricoOcupacionalRec
  const ditas = Object.entries(listas).filter(([lista]) => dita[lista as Lista]?.length)
  return { ...secao, ...Object.fromEntries(ditas.map(([, { resposta }]) => [resposta, 'S'])) }
}

/**
 * The same part may have got answers on another device since: those count, but for a question that was answered here, too.
 * That is said.
 */
async function juntar(codFormulario: number, waiting: Waiting): Promise<Waiting> {
  const { formularioAnamnese: atual } = await callServer(ObterFormularioAnamnese, { codFormulario })
  const [digitado, lido] = [waiting.text, waiting.lido ?? ''].map(text =>
    fromJson(FormularioAnamneseRec, text),
  )
  const juntas = waiting.secoes.map(secao => {
    const tres = [lido![secao], digitado![secao], atual[secao]] as const
    if (conflictsOf(...tres).length)
      showMessage('Você mudou a mesma resposta em outro dispositivo. Vale a que você deu aqui.', 'Info')
    const junta = mergeChanges(...tres)
    const inteira = comListas(junta)
    if (!isSame(junta, inteira))
      showMessage(
        'Você respondeu “Não” em um dispositivo e incluiu algo em outro. Vale o que você incluiu: confira “Seu trabalho até hoje”.',
        'Info',
      )
    return [secao, inteira]
  })
  return { ...waiting, text: textOf({ ...atual, ...Object.fromEntries(juntas) }) }
}

/** One after the other: an older text must not arrive after a newer one. */
let saving: Promise<unknown> = Promise.resolve()

const keptOf = (codFormulario: number) => typedText(`anamnese.${codFormulario}`)
const leftOf = (codFormulario: number) => keptOf(codFormulario).read() as Waiting | undefined

/** Sends what waits on the device. What the server doesn't take stays there, and goes with the next one. */
export function enviarPendentes(
  codFormulario: number,
  saved: (sent: Waiting, now: Waiting) => void = () => {},
) {
  saving = saving
    .then(async () => {
      const waiting = leftOf(codFormulario)
      if (!waiting) return
      const junto = await juntar(codFormulario, waiting)
      await callServer(GravarFormularioAnamnese, posted(codFormulario, junto))
      saved(waiting, junto)
      settle(codFormulario, waiting)
    })
    .catch(() => {})
}
/** What was typed meanwhile stays until it is saved itself. */
function settle(codFormulario: number, sent: Waiting) {
  if (leftOf(codFormulario)?.text === sent.text) keptOf(codFormulario).drop()
}

/**
 * The one questionnaire of this number, and the section of it that this screen asks about. What the person answers waits on
 * the device until the server has it, and counts over what the server tells; it is saved whenever a part is left, without
 * keeping anybody waiting. Only sections that changed are: the others may get their answers in another tab or on another
 * device meanwhile.
 */
export function useFormulario(codFormulario: number, secao: Secao, trazido = '', onLoad = () => {}) {
  const kept = keptOf(codFormulario)
  const waiting = leftOf(codFormulario)
  const text = waiting?.text ?? trazido
  const form = reactive(fromJson(FormularioAnamneseRec, text))
  const answers = (whole: FormularioAnamneseRec) => JSON.stringify(whole[secao])
  /** This section as the server has it. */
  let known = answers(
    waiting?.secoes.includes(secao) ? fromJson(FormularioAnamneseRec, waiting.lido ?? '') : form,
  )
  const isHere = ref(Boolean(text))

  const carregar = useDataAction(ObterFormularioAnamnese, {
    inputs: () => ({ codFormulario }),
    after({ formularioAnamnese }) {
      // Another tab or device may know more than the part before has handed on.
      if (!isHere.value || answers(form) === known) {
        known = answers(formularioAnamnese)
        Object.assign(form, isHere.value ? { [secao]: formularioAnamnese[secao] } : formularioAnamnese)
        isHere.value = true
      }
      onLoad()
    },
  })

  /** What this screen has changed, with what waits from others. */
  function unsent(): Waiting {
    const others = leftOf(codFormulario)
    const theirs = others?.secoes.filter(other => other !== secao) ?? []
    const read = fromJson(FormularioAnamneseRec, others?.text ?? '')
    const all = { ...form, ...Object.fromEntries(theirs.map(other => [other, read[other]])) }
    const lido = { ...fromJson(FormularioAnamneseRec, others?.lido ?? ''), [secao]: JSON.parse(known) }
    return {
      text: textOf(all),
      secoes: answers(form) === known ? theirs : [secao, ...theirs],
      lido: textOf(lido),
    }
  }
  watch(
    form,
    () => {
      if (!isHere.value) return
      const now = unsent()
      if (now.secoes.length) kept.keep(now)
      else kept.drop()
    },
    { flush: 'sync' },
  )

  function saved(sent: Waiting, { text, secoes }: Waiting) {
    if (!secoes.includes(secao)) return
    const isSame = answers(form) === answers(fromJson(FormularioAnamneseRec, sent.text))
    const now = fromJson(FormularioAnamneseRec, text)
    known = answers(now)
    if (isSame) Object.assign(form, { [secao]: now[secao] })
  }
  const save = () => enviarPendentes(codFormulario, saved)
  if (waiting) save()
  onScopeDispose(save)

  const call = useServer()
  async function concluir() {
    await saving
    const last = unsent()
    const junto = await juntar(codFormulario, last)
    const sent = () => {
      saved(last, junto)
      settle(codFormulario, last)
    }
    await call(GravarFormularioAnamnese, posted(codFormulario, junto, true), {
      done: 'Questionário concluído. Obrigado!',
      sent,
    })
  }
  return { form, isHere, carregar, concluir, text: () => textOf(form) }
}

/** The parts in which nothing was answered, by name. */
const emBranco = (form: FormularioAnamneseRec) =>
  secoes
    .map(secao => Object.values(form[secao]).some(resposta => resposta === 'S' || resposta === 'N'))
    .flatMap((isAnswered, at) => (isAnswered ? [] : parts[at]![1]))

/** One part of the questionnaire, as the frame of all forms in steps takes it. */
export function useParte(screen: (typeof parts)[number][0], onLoad?: () => void) {
  const { codFormulario, podeEditarAnamnese, anamneseSerializada } = useInputs(
    screen as typeof Anamnese2AntecedentesPessoais,
  )
  const secao = secoes[parts.findIndex(([each]) => each === screen)]!
  const { form, isHere, carregar, concluir, text } = useFormulario(
    codFormulario,
    secao,
    anamneseSerializada,
    onLoad,
  )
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
