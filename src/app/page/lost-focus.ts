/** Where people read or press. Text fields are left out: on a phone they would bring up the keyboard. */
const PLACES = ':is(main, dialog) :is(h2, h3, a[href], summary, button:not(:disabled, [tabindex="-1"]))'
const places = () => [...document.querySelectorAll<HTMLElement>(PLACES)]
const isThere = (element: Element) => element.isConnected && element.getClientRects().length > 0
const nameOf = (element: Element) => element.localName + (element.ariaLabel ?? element.textContent)

/** What had the focus last, and the places before it, the nearest last. */
let held: Element | undefined
let before: HTMLElement[] = []

/**
 * Where a change takes away what had the focus, such as the button of a deleted row, screen readers would begin the page
 * anew. The focus goes on from there: to the same control, if it has only been drawn again, else to the next place.
 */
function goOn() {
  if (!held || held.isConnected || document.activeElement !== document.body) return
  // What is loading may bring it back.
  if (document.querySelector('main .skeleton')) return
  const within = [...document.querySelectorAll('dialog[open]')].at(-1) ?? document
  const now = places().filter(place => isThere(place) && within.contains(place))
  const after = now.slice(now.indexOf(before.filter(isThere).at(-1)!) + 1)
  const name = nameOf(held)
  const next = after.find(place => nameOf(place) === name) ?? after[0] ?? now.at(-1)
  held = undefined
  if (next?.matches('h2, h3')) next.tabIndex = -1
  next?.focus({ preventScroll: true })
}

/** Screens that see to the focus themselves do so within this time. */
const LATER = 300
let waiting: ReturnType<typeof setTimeout>

export function keepPlace() {
  addEventListener('focusin', ({ target }) => {
    held = target as Element
    before = places().filter(place => held!.compareDocumentPosition(place) & Node.DOCUMENT_POSITION_PRECEDING)
  })
  // Who presses beside everything lets go of the focus.
  addEventListener('pointerdown', ({ target }) => {
    if (!held?.contains(target as Node)) held = undefined
  })
  new MutationObserver(() => {
    if (!held || held.isConnected) return
    clearTimeout(waiting)
    waiting = setTimeout(goOn, LATER)
  }).observe(document, { childList: true, subtree: true })
}
