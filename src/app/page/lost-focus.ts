/** Where people read or press. Text fields are left out: on a phone they would bring up the keyboard. */
const PLACES =
  ':is(main, dialog) :is(h2, h3, a[href], summary, select, button:not(:disabled, [tabindex="-1"]))'
const places = () => [...document.querySelectorAll<HTMLElement>(PLACES)]
/** Browsers may give what lies in closed `details` its place, but no focus. */
const FOLDED = 'details:not([open]) > :not(summary)'
const isThere = (element: Element) =>
  element.isConnected && element.getClientRects().length > 0 && !element.closest(FOLDED)
const nameOf = (element: Element) => element.localName + (element.ariaLabel ?? element.textContent)

interface Place {
  element: Element
  /** The places before it, the nearest last. */
  before: HTMLElement[]
}
/** What had the focus last. */
let held: Place | undefined
/** What had it before a window opened over it: the browser gives it back there, if it is still there. */
let opener: Place | undefined

/**
 * Where a change takes away what had the focus, such as the button of a deleted row, screen readers would begin the page
 * anew. The focus goes on from there: to the same control, if it has only been drawn again, else to the next place.
 */
function goOn() {
  if (!held || held.element.isConnected || document.activeElement !== document.body) return
  // What is loading or under way may bring it back.
  if (document.querySelector('main :is(.skeleton, [aria-busy="true"])')) return
  const front = [...document.querySelectorAll('dialog[open]')].at(-1)
  const { element, before } = (!front && opener) || held
  const now = places().filter(place => isThere(place) && (front ?? document).contains(place))
  const after = now.slice(now.indexOf(before.filter(isThere).at(-1)!) + 1)
  const name = nameOf(element)
  const next = after.find(place => nameOf(place) === name) ?? after[0] ?? now.at(-1)
  held = undefined
  if (next?.matches('h2, h3')) next.tabIndex = -1
  next?.focus({ preventScroll: true })
  // Only who goes by keyboard must see where they are: for others nothing moves.
  if (next?.matches(':focus-visible')) next.scrollIntoView({ block: 'nearest' })
}

/** Screens that see to the focus themselves do so within this time. */
const LATER = 300
let waiting: ReturnType<typeof setTimeout>

export function keepPlace() {
  addEventListener('focusin', event => {
    const element = event.target as Element
    const dialog = element.closest('dialog')
    if (!dialog) opener = undefined
    else if (held && !held.element.closest('dialog')) opener = held
    const precedes = (place: Element) =>
      element.compareDocumentPosition(place) & Node.DOCUMENT_POSITION_PRECEDING
    held = { element, before: places().filter(precedes) }
  })
  // Who presses beside everything lets go of the focus.
  addEventListener('pointerdown', ({ target }) => {
    if (!held?.element.contains(target as Node)) held = undefined
  })
  new MutationObserver(() => {
    if (!held || held.element.isConnected) return
    clearTimeout(waiting)
    waiting = setTimeout(goOn, LATER)
  }).observe(document, { childList: true, subtree: true })
}
