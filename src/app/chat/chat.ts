import { isNative } from '../../device/native.ts'
import { online } from '../../device/network.ts'
import { noNetwork } from '../../runtime/feedback.ts'
import { callServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { requireConsent } from '../consent/consent.ts'
import { settings } from '../settings.ts'
import { ChatMnemonics } from './contract.ts'

const ask = () => callServer(ChatMnemonics)
let bots: ReturnType<typeof ask> | undefined
let bot = ''

/** Learns in time which bot to open: a browser lets a window open only at once with the tap. */
export async function prepareChat() {
  if (!online.value) return
  bots ??= ask()
  try {
    const { mnemonicologado, mnemonicodeslogado } = await bots
    bot = client.TokenJWT ? mnemonicologado : mnemonicodeslogado
  } catch {
    bots = undefined
  }
}

let conversation: Window | null = null
/**
 * Opens the conversation in a window of its own, or returns to the one that is open. Who taps before the bot is known has an
 * empty window until it is.
 */
export async function openChat() {
  if (!online.value) return noNetwork()
  if (!requireConsent('chat')) return
  // An Android app has no second window: it gives its own, and the phone's browser opens.
  if (conversation && conversation !== window && !conversation.closed) return conversation.focus()
  const address = () => settings.chatBot + encodeURIComponent(bot)
  const place = 'width=350, height=600, left=1600px, top=500px'
  if (isNative) await prepareChat()
  const early = !bot && !isNative
  conversation = window.open(early ? '' : address(), 'janela1', place)
  // Another site's page could send the app elsewhere.
  if (conversation) conversation.opener = null
  if (!early) return
  await prepareChat()
  if (conversation) conversation.location.href = address()
}
