import { controls, focusHeading, nameOf, type Place } from './opening.ts'

/** How many signs two names have in common at their start. */
function likeness(a: string, b: string) {
  let signs = 0
  while (signs < a.length && a[signs] === b[signs]) signs++
  return signs
}
const SOON = 200
const LONG = 3000
/** The same control, once it is there again. What a button says may have changed at its end, such as its state. */
export async function focusPlace({ name, address, at }: Place) {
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
