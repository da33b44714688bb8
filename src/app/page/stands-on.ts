import { shallowRef } from 'vue'
import { showMessage } from '../../runtime/feedback.ts'
import { clashOf, putUnder } from './put-over.ts'

const copyOf = <T>(value: T): T => JSON.parse(JSON.stringify(value))

/** So much of a stored text fits into the message. */
const MOST = 160
const clip = (words: string) => (words.length > MOST ? `${words.slice(0, MOST)}…` : words)

/** What was changed elsewhere shows; `now` is what the form can't show, since the person has typed something else there. */
export function tellOfChange(now: string[] = [], then = 'Confira e salve de novo.') {
  const text = `Estes dados mudaram em outra tela ou aparelho. ${then}`
  const words = now.filter(Boolean).map(clip).join('; ')
  showMessage(text, 'Warning', words ? { lines: [text, `Salvo agora: ${words}`] } : {})
}

/** Asks the server for what a form began with, in the form's shape. Nothing means that it has gone. */
export type Again<T> = (read: T) => Promise<T | undefined>
/**
 * What a form stands on that changes stored data: `form` shows it and takes what the person changes. A form that opens with
 * what was typed before names in `start` what the person had read then.
 *
 * ```ts
 * const { isStillSo } = standsOn(form, async () => fieldsOf(await call(Carregar)))
 * const salvar = async () => (await isStillSo()) && call(Gravar, form, { done: 'Dados salvos.' })
 * ```
 */
export function standsOn<T extends object>(form: T, again: Again<T>, start: T = form) {
  /** What the server has, as far as the person knows. */
  const read = shallowRef(copyOf(start)) as { value: T }
  /** What was about to be saved: its answer may have got lost. */
  let tried = ''
  return {
    read,
    /** Shows what a load has brought, under what the person has changed. */
    take(stored: T) {
      const [before, now] = [read.value, copyOf(stored)]
      // What both have changed is asked about before it is saved.
      if (!clashOf(before, form, now).length) read.value = now
      putUnder(form, before, now)
    },
    /** The server has what was saved last, also where the person has gone on typing. */
    saved() {
      if (tried) read.value = JSON.parse(tried)
    },
    /**
     * Whether the person has seen what they are about to save over. Else the form shows both, and they save once more.
     */
    async isStillSo() {
      const stored = await again(read.value)
      if (!stored) {
        tellOfChange()
        return false
      }
      const now = copyOf(stored)
      const before = JSON.stringify(now) === tried ? now : read.value
      const clash = clashOf(before, form, now)
      read.value = now
      const isSeen = putUnder(form, before, now) && !clash.length
      if (isSeen) tried = JSON.stringify(form)
      else tellOfChange(clash)
      return isSeen
    },
  }
}

/** The same for whoever decides on what a screen shows, and changes nothing of it: `renew` loads it again. */
export async function isStillShown(shown: () => unknown, renew: () => Promise<unknown>) {
  const seen = JSON.stringify(shown())
  await renew()
  const isSeen = JSON.stringify(shown()) === seen
  if (!isSeen) tellOfChange([], 'Confira como estão agora.')
  return isSeen
}
