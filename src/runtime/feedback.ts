import { shallowRef, watch } from 'vue'
import { online } from '../device/network.ts'

const MESSAGE_TYPES = ['Info', 'Success', 'Warning', 'Error'] as const
export type MessageType = (typeof MESSAGE_TYPES)[number]

interface Message {
  text: string
  type: MessageType
  /** Lines in place of the text. */
  lines?: string[]
  /** The text is markup; it is cleaned before it shows. */
  markup?: boolean
  extraCssClasses?: string
  closeOnClick?: boolean
}

/** The one feedback bar: a new message takes the place of the one before. */
export const message = shallowRef<Message>()

let shownAt = 0
export const showMessage = (text: string, type: MessageType, options: Partial<Message> = {}) => {
  message.value = { text, type, closeOnClick: true, ...options }
  shownAt = performance.now()
}
/** What went well is still being read. */
export const isSuccessNew = () => message.value?.type === 'Success' && performance.now() < shownAt + 10_000

// A message lasts until the person does the next thing. What that raises stands, on the next screen too.
globalThis.document?.addEventListener(
  'click',
  ({ target }) => {
    const control = (target as Element).closest('button, a')
    if (control && !control.closest('.feedback')) ClearFeedbackMessage()
  },
  { capture: true },
)
// So does a choice, but not what is typed: its end comes with the press on a button, which would move from under the finger.
globalThis.document?.addEventListener(
  'input',
  ({ target }) => {
    if ((target as Element).matches('select, [type=checkbox], [type=radio], [type=date]'))
      ClearFeedbackMessage()
  },
  { capture: true },
)

/** One missing network fails many loads: it is told once, until the person does the next thing. */
let told = ''
export function isNews(text: string) {
  const isNew = text !== told
  told = text
  return isNew
}
globalThis.document?.addEventListener('change', () => isNews(''), { capture: true })

export const NO_NETWORK = 'Seu dispositivo está sem conexão de internet'
export const noNetwork = () => showMessage(NO_NETWORK, 'Warning')
watch(online, now => now && message.value?.text === NO_NETWORK && ClearFeedbackMessage())

/** Puts the message away; whoever has read it is not told the same again. */
export const closeMessage = () => {
  message.value = undefined
}
export const ClearFeedbackMessage = () => {
  isNews('')
  closeMessage()
}
