const gently = (): ScrollBehavior =>
  matchMedia('(prefers-reduced-motion: reduce)').matches ? 'auto' : 'smooth'

export const ScrollToElement = (elementId: string) =>
  document.getElementById(elementId)?.scrollIntoView({ behavior: gently() })

/** Brings the chosen month of an attendance sheet's month bar into view. */
export function RolarBarraMesesFrequencia(mesSelecionado: number, qtdeMeses: number, elementId: string) {
  setTimeout(() => {
    const bar = document.getElementById(elementId)
    bar?.scrollTo((bar.scrollWidth / qtdeMeses) * mesSelecionado, 0)
  }, 200)
}

/** Returns to the day of an attendance sheet that was left open. */
export function ScrollToggleFrequencia(indexToggleFrequencia: string) {
  if (!indexToggleFrequencia) return
  setTimeout(() => {
    const day = document.querySelector(`div[handle="${CSS.escape(`anchor_${indexToggleFrequencia}`)}"]`)
    day?.scrollIntoView({ block: 'start', inline: 'nearest', behavior: gently() })
  }, 1000)
}
