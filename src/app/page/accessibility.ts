import { nextTick } from 'vue'

/**
 * Moves the focus to an element once the screen has drawn it. Where its id repeats in a list, the element shown
 * nearest to where the person was is meant.
 */
export function SetFocus(InputId: string, TimeOut = 200) {
  const from = document.activeElement
  const waiting = new AbortController()
  let hasActed = false
  for (const event of ['pointerdown', 'keydown'])
    addEventListener(event, () => (hasActed = true), { capture: true, signal: waiting.signal })
  setTimeout(() => {
    waiting.abort()
    const now = document.activeElement
    // Whoever has gone on to a field by then would type nowhere.
    if (hasActed && now !== from && now?.matches('input, select, textarea')) return
    for (const element of nearestFirst(shown(InputId), from)) {
      // Headings and containers take the focus too, without becoming stops of the tab key.
      if (element.tabIndex < 0) element.tabIndex = -1
      element.focus()
      if (element === document.activeElement) return
    }
  }, TimeOut)
}

const shown = (id: string) =>
  [...document.querySelectorAll<HTMLElement>(`#${CSS.escape(id)}`)].filter(
    element => element.getClientRects().length > 0,
  )

function nearestFirst(elements: HTMLElement[], from: Element | null) {
  const steps = (element: HTMLElement) => {
    let count = 0
    for (let around = from; around && !around.contains(element); around = around.parentElement) count++
    return count
  }
  return elements.sort((a, b) => steps(a) - steps(b))
}

/** Leads to the first field that says what is wrong with it, as soon as it does. Answers whether there is one. */
export async function focusFirstError() {
  await nextTick()
  const first = document.querySelector<HTMLElement>('main :is([aria-invalid], fieldset:has(.error) input)')
  first?.focus()
  return Boolean(first)
}

let region: HTMLElement | undefined
let end = 0

/** Has a screen reader say something that is not read by itself. */
export function announce(text: string) {
  region ??= Object.assign(document.createElement('div'), { role: 'status', className: 'unseen' })
  // What lies behind an open dialog is not read.
  const place = [...document.querySelectorAll('dialog[open]')].at(-1) ?? document.body
  if (region.parentElement !== place) place.append(region)
  // Only a change is read, even when the same is said again.
  region.textContent = ''
  requestAnimationFrame(() => {
    region!.textContent = text
  })
  // Whoever looks around later must not find what may no longer be true.
  clearTimeout(end)
  end = window.setTimeout(() => region?.remove(), 10_000)
}
