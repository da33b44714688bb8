import { nextTick, reactive, shallowRef } from 'vue'
import type { Operation, Outputs } from '../../runtime/contract.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { callServer, useDataAction } from '../../runtime/server.ts'
import { conflictsOf, differing, mergeInto } from './three-way-merge.ts'

/** As the server keeps it: spaces around a text go. */
const kept = (value: unknown) =>
  JSON.stringify(value, (_, each) => (typeof each === 'string' ? each.trim() : each))
const copyOf = <T>(value: T): T => JSON.parse(JSON.stringify(value ?? null))

/** So much of a stored text fits into the message, and so many of them. */
const MOST = 80
const MANY = 9
/** Who finds more changed than this on the screen itself looks there. */
const FEW = 3
const clip = (words: string) => (words.length > MOST ? `${words.slice(0, MOST)}…` : words)

/** What was changed elsewhere shows; `now` is what the form can't show, since the person has typed something else there. */
export function tellOfChange(now: string[] = [], then = 'Confira e salve de novo.') {
  const text = `Estes dados mudaram em outra tela ou dispositivo. ${then}`
  const said = [...new Set(now)].filter(Boolean).map(clip)
  const words = [...said.slice(0, MANY), ...(said.length > MANY ? ['…'] : [])].join('; ')
  showMessage(text, 'Warning', words ? { lines: [text, `Salvo agora: ${words}`] } : {})
}

/** Asks the server for what a form began with, in the form's shape. Nothing means that it has gone. */
export type Again<T> = (read: T) => Promise<T | undefined>
/**
 * What a form stands on that changes stored data: `form` shows it and takes what the person changes. A form that opens with
 * what was typed before names in `start` what the person had read then.
 */
export function conflictCheck<T extends object>(form: T, again: Again<T>, start: T = form) {
  /** What the server has, as far as the person knows. */
  const read = shallowRef(copyOf(start)) as { value: T }
  /** What was about to be saved: its answer may have got lost. */
  let tried = ''
  /** Puts what the server has by now under what the person has changed. */
  function meet(stored: T) {
    const now = copyOf(stored)
    const before = kept(now) === kept(JSON.parse(tried || 'null')) ? now : read.value
    const clash = conflictsOf(before, form, now)
    read.value = now
    return { clash, isSeen: mergeInto(form, before, now) && !clash.length }
  }
  return {
    read,
    /** Shows what a load has brought. */
    take(stored: T) {
      const { clash } = meet(stored)
      if (clash.length) tellOfChange(clash)
    },
    /** The server has what was saved last. Gives whether that is all: the person may have gone on typing. */
    saved() {
      if (tried) read.value = JSON.parse(tried)
      return !tried || JSON.stringify(form) === tried
    },
    /** Whether the person has seen what they are about to save over. Else the form shows both, and they save once more. */
    async isStillSo() {
      const stored = await again(read.value)
      const { clash, isSeen } = stored ? meet(stored) : { clash: [], isSeen: false }
      if (isSeen) tried = JSON.stringify(form)
      else tellOfChange(clash)
      return isSeen
    },
  }
}

/**
 * A form that begins with what one load brings, and saves it whole.
 *
 * ```ts
 * const { form, load, isStillSo } = useLoadedForm(Carregar, ({ Nome }) => ({ Nome }))
 * const salvar = async () => (await isStillSo()) && call(Gravar, form, { done: 'Nome salvo.' })
 * ```
 */
export function useLoadedForm<O extends Operation, T extends object>(
  operation: O,
  fieldsOf: (outputs: Outputs<O>) => T,
  after: (outputs: Outputs<O>) => unknown = () => {},
) {
  const form = reactive(fieldsOf(operation.outputs.empty() as Outputs<O>)) as T
  const base = conflictCheck(form, async () => {
    load.outputs = await callServer(operation)
    return fieldsOf(load.outputs)
  })
  const load = useDataAction(operation, {
    after(outputs) {
      base.take(fieldsOf(outputs))
      return after(outputs)
    },
  })
  return { ...base, form, load }
}

/**
 * The same for whoever decides on what a screen shows, and changes nothing of it: `renew` loads it again. `isSaved` knows the
 * decision itself by then, whose answer may have got lost.
 */
export async function isStillShown(
  shown: () => unknown,
  renew: () => Promise<unknown>,
  isSaved: () => boolean = () => false,
) {
  const seen = copyOf(shown())
  await renew()
  // What another component has loaded comes with its next update.
  await nextTick()
  const now = copyOf(shown())
  const isSeen = JSON.stringify(now) === JSON.stringify(seen) || isSaved()
  const changed = differing(now, seen)
  if (!isSeen) tellOfChange(changed.length > FEW ? [] : changed, 'Confira como estão agora.')
  return isSeen
}
