// The service itself must not be what a promise brings: it would be asked for its `then`.
const plugin = () => import('@capacitor-community/text-to-speech')

/** Says it aloud, in place of what was being said. */
export async function speak(text: string) {
  const { TextToSpeech } = await plugin()
  await TextToSpeech.stop()
  await TextToSpeech.speak({ text, lang: 'pt-BR' })
}
export const stopSpeaking = async () => (await plugin()).TextToSpeech.stop()
