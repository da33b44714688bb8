import { isNative } from './native.ts'

// The service itself must not be what a promise brings: it would be asked for its `then`.
const plugin = () => import('@capacitor-community/text-to-speech')

export const canSpeak = isNative || 'speechSynthesis' in globalThis

/** What is to be said by now; the service may still be loading. */
let words = ''
/** Says it aloud, in place of what was being said; nothing makes it silent. */
export async function speak(text: string) {
  const wasSilent = !words
  words = text
  if (!text && wasSilent) return
  const { TextToSpeech } = await plugin()
  await TextToSpeech.stop()
  // Somebody who was interrupted needs no message.
  if (text && text === words) await TextToSpeech.speak({ text, lang: 'pt-BR' }).catch(console.info)
}
