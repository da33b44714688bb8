const PREFIX = 'mirtal.entrada.'
/** No browser's history holds more: nobody can go back to what waited before these. */
const MOST = 50

/** Personal or large inputs of a screen wait in this tab's storage. Gives the key to them. */
export function putAside(inputs: object) {
  const waiting = Object.keys(sessionStorage).filter(name => name.startsWith(PREFIX))
  for (const name of waiting.sort().slice(0, 1 - MOST)) sessionStorage.removeItem(name)
  // Keys sort by their time.
  const key = Date.now().toString(36) + Math.random().toString(36).slice(2, 6)
  sessionStorage.setItem(PREFIX + key, JSON.stringify(inputs))
  return key
}
export const takeAside = (key: string): object => JSON.parse(sessionStorage.getItem(PREFIX + key) ?? '{}')

export const dropAside = (key: string) => sessionStorage.removeItem(PREFIX + key)
