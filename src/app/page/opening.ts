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

interface Pressed {
  name: string
  /** Among all controls. */
  at: number
}
/** What was pressed last on each screen, by its place in the tab's history. */
const pressed = new Map<number, Pressed>()
/** Whether the person comes back to the next screen that opens. */
let returns = false
const nameOf = (control: Element) => control.ariaLabel ?? control.textContent
/** What a window holds goes with it: the control that opened it counts. */
const controls = () =>
  [...document.querySelectorAll<HTMLElement>('main :is(a[href], button, summary)')].filter(
    control => !control.closest('dialog'),
  )
addEventListener('popstate', () => {
  returns = true
})
addEventListener(
  'click',
  ({ target }) => {
    returns = false
    const all = controls()
    const at = all.findIndex(control => control.contains(target as Node))
    if (at >= 0) pressed.set(position(), { name: nameOf(all[at]!), at })
  },
  true,
)

/** The row that was opened, once it is there again; what it says may have changed, and others may have come before it. */
async function focusPressed({ name, at }: Pressed) {
  for (let patience = 60; patience && document.activeElement === document.body; patience--) {
    const all = controls()
    const alike = all.filter(control => nameOf(control) === name)
    const isWhole = !document.querySelector('main .skeleton')
    const [found] = alike.sort((a, b) => Math.abs(all.indexOf(a) - at) - Math.abs(all.indexOf(b) - at))
    const control = found ?? (isWhole ? all[at] : undefined)
    if (control) return control.focus()
    if (isWhole && all.length) break
    await new Promise(resolve => setTimeout(resolve, 50))
  }
  if (document.activeElement === document.body) focusHeading()
}

/** Names the page after its screen and takes the focus to where the person was on it or, on a new one, to the heading. */
export function useOpening(title: () => string) {
  watchEffect(() => {
    document.title = [...new Set([title(), application.name])].filter(Boolean).join(' · ')
  })
  onMounted(() => {
    // Whoever comes back to a step of a form begins it anew.
    const before = returns && !stepHeading() && pressed.get(position())
    returns = false
    if (!first && document.activeElement === document.body)
      before ? void focusPressed(before) : focusHeading()
    first = false
  })
}
