import { keep } from './storage.ts'

const KEY = 'mirtal.installation'
let known = ''

/** Names this installation or browser to the server: random, and nothing about the person or the phone. */
export function installation() {
  known ||= localStorage.getItem(KEY) ?? ''
  if (!known) {
    known =
      crypto.randomUUID?.() ??
      Array.from(crypto.getRandomValues(new Uint8Array(16)), b => b.toString(16).padStart(2, '0')).join('')
    keep(KEY, known)
  }
  return known
}
