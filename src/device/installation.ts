import { keep } from './storage.ts'
import { uniqueText } from './unique.ts'

const KEY = 'mirtal.installation'
let known = ''

/** Names this installation or browser to the server: random, and nothing about the person or the phone. */
export function installation() {
  known ||= localStorage.getItem(KEY) ?? ''
  if (!known) {
    known = uniqueText()
    keep(KEY, known)
  }
  return known
}
