import { router } from './navigation.ts'

/** Longer and further apart, two taps are two. */
const MOST_MS = 400
const MOST_PIXELS = 40

function isSecond(tap: MouseEvent, before: MouseEvent) {
  // A mouse counts by itself, and a key is no tap.
  if ((tap as PointerEvent).pointerType === 'mouse' || !tap.detail) return tap.detail > 1
  const distance = Math.hypot(tap.clientX - before.clientX, tap.clientY - before.clientY)
  return tap.timeStamp - before.timeStamp < MOST_MS && distance < MOST_PIXELS
}

/** The second tap of a double tap does not press what the next screen happens to have at that place. */
let last: { tap: MouseEvent; screen: unknown } | undefined
const look = (tap: MouseEvent) => {
  const screen = router.currentRoute.value
  if (last && last.screen !== screen && isSecond(tap, last.tap)) {
    tap.preventDefault()
    tap.stopImmediatePropagation()
  }
  last = { tap, screen }
}
addEventListener('click', look, { capture: true })
