import { onMounted, watchEffect } from 'vue'
import { application } from '../runtime/application.ts'

/** The browser itself tells of the page that it loads; of the screens after that the app does. */
let first = true

/** Names the page after its screen and takes the focus to the heading, from where screen readers go on. */
export function useOpening(title: () => string) {
  watchEffect(() => {
    document.title = [...new Set([title(), application.name])].filter(Boolean).join(' · ')
  })
  onMounted(() => {
    const heading = document.querySelector('h1')
    if (!first && heading && document.activeElement === document.body) {
      heading.tabIndex = -1
      heading.focus({ preventScroll: true })
    }
    first = false
  })
}
