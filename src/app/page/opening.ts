import { onMounted, watchEffect } from 'vue'
import { application } from '../../runtime/application.ts'
import { position } from '../../runtime/navigation.ts'

/** The browser itself tells of the page that it loads; of the screens after that the app does. */
let first = true

/** The steps of a form share its title, and each has a heading. */
const stepHeading = () => document.querySelector<HTMLElement>('main .steps h2')
/** From the heading, screen readers go on into the screen. */
export function focusHeading() {
  const heading = stepHeading() ?? document.querySelector('h1')
  if (!heading) return
  heading.tabIndex = -1
  heading.focus({ preventScroll: true })
}

interface Place {
  name: string
  /** Where a link leads: it stays, whatever has become of its words. */
  address: string | null
  /** Among all controls. */
  at: number
}
const nameOf = (control: Element) => control.ariaLabel ?? control.textContent ?? ''
/** What a window holds goes with it: the control that opened it counts. */
const controls = () =>
  [...document.querySelectorAll<HTMLElement>(':is(main, .top) :is(a[href], button, summary, select)')].filter(
    control => !control.closest('dialog'),
  )
function placeOf(target: EventTarget | null): Place | undefined {
  const all = controls()
  const at = all.findIndex(control => control.contains(target as Node))
  return all[at] && { name: nameOf(all[at]), address: all[at].getAttribute('href'), at }
}

/** What was pressed last on each screen, by the screen's place in the tab's history. */
const pressed = new Map<number, Place>()
/** The last screen's place: who opens one before it comes back. */
let last = 0
let kept: Place | undefined
/** The screen begins anew, as with another link: the person stays at this control. */
export const stayAt = (control: HTMLElement) => {
  kept = placeOf(control)
}
addEventListener(
  'click',
  ({ target }) => {
    kept = undefined
    const place = placeOf(target)
    // Whoever comes back to a step of a form begins it from its heading.
    if (place && !stepHeading()) pressed.set(position(), place)
  },
  true,
)

/** How many signs two names have in common at their start. */
function likeness(a: string, b: string) {
  let signs = 0
  while (signs < a.length && a[signs] === b[signs]) signs++
  return signs
}
const SOON = 200
const LONG = 3000
/** The same control, once it is there again. What a button says may have changed at its end, such as its state. */
async function focusPlace({ name, address, at }: Place) {
  const start = performance.now()
  const isWaiting = (time: number) => performance.now() < start + time
  const isFree = () => document.activeElement === document.body
  while (isFree()) {
    // What the new screen tells its frame is drawn only after its start.
    await new Promise(resolve => setTimeout(resolve, 30))
    const [best] = controls()
      .map((control, index) => ({
        control,
        leadsThere: Number(Boolean(address) && control.getAttribute('href') === address),
        signs: likeness(nameOf(control), name),
        away: Math.abs(index - at),
      }))
      .sort((a, b) => b.leadsThere - a.leadsThere || b.signs - a.signs || a.away - b.away)
    const isSame = best && (best.leadsThere || nameOf(best.control) === name)
    const comes = isWaiting(SOON) || (isWaiting(LONG) && document.querySelector('main .skeleton'))
    if (!isSame && comes) continue
    if (isFree() && best && (isSame || best.signs > 7)) best.control.focus()
    break
  }
  if (isFree()) focusHeading()
}

/** Names the page after its screen and takes the focus to where the person was on it or, on a new one, to the heading. */
export function useOpening(title: () => string) {
  watchEffect(() => {
    document.title = [...new Set([title(), application.name])].filter(Boolean).join(' · ')
  })
  onMounted(() => {
    const place = kept ?? (position() < last ? pressed.get(position()) : undefined)
    kept = undefined
    last = position()
    if (!first && document.activeElement === document.body) place ? void focusPlace(place) : focusHeading()
    first = false
  })
}
