/** Where a browser forbids its storage, the page keeps in memory what it would have put there. */
const inMemory = () =>
  Object.create({
    getItem(this: Record<string, string>, key: string) {
      return this[key] ?? null
    },
    setItem(this: Record<string, string>, key: string, text: string) {
      this[key] = text
    },
    removeItem(this: Record<string, string>, key: string) {
      delete this[key]
    },
  })

export let storageForbidden = false
for (const name of ['localStorage', 'sessionStorage'] as const)
  try {
    globalThis[name].getItem('')
  } catch {
    storageForbidden = true
    Object.defineProperty(globalThis, name, { value: inMemory() })
  }

/** Keeps a text for later. Without room for it, or with an empty one, nothing stays: an older text must not come back. */
export function keep(key: string, text: string, storage = localStorage) {
  try {
    if (text) return storage.setItem(key, text)
  } catch (full) {
    console.error(full)
  }
  storage.removeItem(key)
}
