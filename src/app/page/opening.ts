import { onMounted, watchEffect } from 'vue'
import { application } from '../../runtime/application.ts'

/** The browser itself tells of the page that it loads; of the screens after that the app does. */
let first = true

/** From the heading, screen readers go on into the screen. The steps of a form share its title, and each has a heading. */
export function focusHeading() {
  const heading = document.querySelector<HTMLElement>('main .steps h2') ?? document.querySelector('h1')
  if (!heading) return
  heading.tabIndex = -1
  heading.focus({ preventScroll: true })
}

/** Names the page after its screen and takes the focus to the heading. */
export function useOpening(title: () => string) {
  watchEffect(() => {
    document.title = [...new Set([title(), application.name])].filter(Boolean).join(' · ')
  })
  onMounted(() => {
    if (!first && document.activeElement === document.body) focusHeading()
    first = false
  })
}
