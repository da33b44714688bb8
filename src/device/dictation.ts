import { isNative } from './native.ts'

/** What a browser that listens has, as far as it is used here. */
interface Recognition {
  lang: string
  interimResults: boolean
  onresult: (event: { results: ArrayLike<{ 0?: { transcript: string } }> }) => void
  onerror: (event: { error: string }) => void
  onend: () => void
  start(): void
  stop(): void
}
const inBrowser = globalThis as { SpeechRecognition?: new () => Recognition } & {
  webkitSpeechRecognition?: new () => Recognition
}

/** Why nothing was heard: the device has nothing that listens, or the person does not let it. */
export type Deaf = 'missing' | 'forbidden'

/** One dictation. It ends by `stop`, or when the person has said nothing more for a while. */
export interface Dictation {
  /** Nobody hears of its failure: whoever stops wants nothing more from it. */
  stop(): void
}
interface Listener {
  /** All that was understood so far. */
  heard(text: string): void
  ended(deaf?: Deaf): void
}

const LANGUAGE = 'pt-BR'

export const dictate = (listener: Listener): Dictation => (isNative ? onPhone : onPage)(listener)

function onPage({ heard, ended }: Listener): Dictation {
  const Recognition = inBrowser.SpeechRecognition ?? inBrowser.webkitSpeechRecognition
  if (!Recognition) {
    queueMicrotask(() => ended('missing'))
    return { stop: () => {} }
  }
  const recognition = new Recognition()
  let deaf: Deaf | undefined
  Object.assign(recognition, { lang: LANGUAGE, interimResults: true })
  recognition.onresult = ({ results }) =>
    heard(Array.from(results, result => result[0]?.transcript ?? '').join(''))
  recognition.onerror = ({ error }) => {
    if (error === 'not-allowed') deaf = 'forbidden'
    else if (!['no-speech', 'aborted'].includes(error)) deaf = 'missing'
  }
  recognition.onend = () => ended(deaf)
  recognition.start()
  return { stop: () => recognition.stop() }
}

function onPhone({ heard, ended }: Listener): Dictation {
  const plugin = import('@capgo/capacitor-speech-recognition')
  const listeners: { remove(): unknown }[] = []
  let stopped = false
  function end(deaf?: Deaf) {
    for (const listener of listeners.splice(0)) void listener.remove()
    ended(deaf)
  }
  async function listen() {
    const { SpeechRecognition } = await plugin
    const { available } = await SpeechRecognition.available()
    if (!available) return end('missing')
    const { speechRecognition } = await SpeechRecognition.requestPermissions()
    if (speechRecognition !== 'granted') return end('forbidden')
    if (stopped) return end()
    listeners.push(
      await SpeechRecognition.addListener(
        'partialResults',
        ({ matches }) => matches?.[0] && heard(matches[0]),
      ),
      await SpeechRecognition.addListener('listeningState', ({ state, status, reason, errorCode }) => {
        if ((state ?? status) !== 'stopped') return
        // Whoever says nothing has ended it by that: it is no error.
        if (reason !== 'error' || stopped) end()
        else end(/PERMISSION/.test(errorCode ?? '') ? 'forbidden' : 'missing')
      }),
    )
    await SpeechRecognition.start({ language: LANGUAGE, maxResults: 1, partialResults: true, popup: false })
  }
  listen().catch(fault => {
    console.info(fault)
    end('missing')
  })
  return {
    async stop() {
      stopped = true
      const { SpeechRecognition } = await plugin
      await SpeechRecognition.stop().catch(console.info)
    },
  }
}
