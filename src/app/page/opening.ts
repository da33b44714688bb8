import { nextTick, onMounted, watchEffect } from 'vue'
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

export interface Place {
  name: string
  /** Where a link leads: it stays, whatever has become of its words. */
  address: string | null
  /** Among all controls. */
  at: number
}
export const nameOf = (control: Element) => control.ariaLabel ?? control.textContent ?? ''
/** What a window holds goes with it: the control that opened it counts. */
export const controls = () =>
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

const focusAgain = (place: Place) =>
  import('./focus-place.ts').then(({ focusPlace }) => focusPlace(place)).catch(focusHeading)

/** Names the page after its screen and takes the focus to where the person was on it or, on a new one, to the heading. */
export function useOpening(title: () => string) {
  watchEffect(() => {
    document.title = [...new Set([title(), application.name])].filter(Boolean).join(' · ')
  })
  onMounted(async () => {
    const place = kept ?? (position() < last ? pressed.get(position()) : undefined)
    const isFirst = first
    kept = undefined
    last = position()
    first = false
    // The focus has the browser lay out the page: by then all of it stands in its place, such as the link under the title.
    await nextTick()
    if (!isFirst && document.activeElement === document.body)
      void (place ? focusAgain(place) : focusHeading())
  })
}
