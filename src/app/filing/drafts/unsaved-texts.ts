import type { Unsaved } from './unsaved.ts'

// Apart from `unsaved.ts`, since whoever signs in or out needs no more than this.

const PREFIX = 'mirtal.naoSalva.'
export const unsavedKey = (key: number | string) => PREFIX + key
export const isUnsavedKey = (key: string | null) => Boolean(key?.startsWith(PREFIX))

/** What people typed into requests and the server doesn't have yet, as the device keeps it. */
export const unsavedTexts = () =>
  Object.fromEntries(
    Object.entries(localStorage as Record<string, string>).filter(([key]) => isUnsavedKey(key)),
  )

export const forgetUnsaved = () => {
  for (const key of Object.keys(unsavedTexts())) localStorage.removeItem(key)
}

export const hasUnsaved = () => Object.keys(unsavedTexts()).length > 0

/** Saves as drafts what can be saved by now: what was left without a network, or all. */
export async function saveUnsaved(which?: (item: Unsaved) => boolean) {
  if (!hasUnsaved()) return false
  const { saveDrafts } = await import('./unsaved.ts')
  return saveDrafts(which)
}
