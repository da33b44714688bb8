const gently = (): ScrollBehavior =>
  matchMedia('(prefers-reduced-motion: reduce)').matches ? 'auto' : 'smooth'

export const ScrollToElement = (elementId: string) =>
  document.getElementById(elementId)?.scrollIntoView({ behavior: gently() })

/** Brings a day of an attendance sheet into view, and the focus to it. */
export function showDay(index: string) {
  const day = document.querySelector(`div[handle="${CSS.escape(`anchor_${index}`)}"]`)
  day?.querySelector('summary')?.focus({ preventScroll: true })
  day?.scrollIntoView({ block: 'start', inline: 'nearest', behavior: gently() })
}
/** Returns to the day of an attendance sheet that was left open. */
export function ScrollToggleFrequencia(indexToggleFrequencia: string) {
  if (indexToggleFrequencia) setTimeout(showDay, 1000, indexToggleFrequencia)
}

/** Brings the card that has just opened into view, by its place among those of its class. */
export const ScrollCardOcorrenciasExpandido = (Indice: number, ClassName: string) =>
  document.getElementsByClassName(ClassName)[Indice]?.scrollIntoView({ block: 'nearest', behavior: gently() })
