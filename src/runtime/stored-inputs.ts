import { linkInUse } from './variables.ts'

const PREFIX = 'mirtal.entrada.'
/** No browser's history holds more: nobody can go back to what waited before these. */
const MOST = 50

/** A key to a new place, for which the oldest makes room. */
function newPlace() {
  const waiting = Object.keys(sessionStorage).filter(name => name.startsWith(PREFIX))
  for (const name of waiting.sort().slice(0, 1 - MOST)) sessionStorage.removeItem(name)
  // Keys sort by their time.
  return Date.now().toString(36) + Math.random().toString(36).slice(2, 6)
}
/**
 * Personal or large inputs of a screen wait in this tab's storage, for the link under which they were handed over. Gives the
 * key to them. They can take the `place` of others to which nobody goes back.
 */
export function storeInputs(inputs: object, place = '') {
  const key = sessionStorage.getItem(PREFIX + place) ? place : newPlace()
  sessionStorage.setItem(PREFIX + key, JSON.stringify({ link: linkInUse(), inputs }))
  return key
}
export function storedInputs(key: string): object {
  const { link, inputs } = JSON.parse(sessionStorage.getItem(PREFIX + key) ?? '{}')
  return link === linkInUse() ? inputs : {}
}
