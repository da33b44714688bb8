import { type Component, defineAsyncComponent } from 'vue'
import { router } from '../../runtime/navigation.ts'

/** Frames run ahead of the display: the browser tells when something was first to be seen on it. One that doesn't isn't waited for. */
const painted = new Promise<void>(resolve => {
  new PerformanceObserver(paints => {
    if (paints.getEntriesByName('first-contentful-paint').length) resolve()
  }).observe({ type: 'paint', buffered: true })
  setTimeout(resolve, 2000)
})

/** The first screen is there, and on the display. */
export async function shown() {
  // A first screen that fails leaves its words to others.
  await router.isReady().catch(() => {})
  await new Promise(resolve => requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(resolve))))
  await painted
}

/**
 * What a screen can be used without comes once the screen shows, so that nobody's first load waits for it. Where the network
 * fails just then it comes later still: without the message bar, a refusal would go unheard. A `placeholder` stands in for it.
 */
export const lazy = <C extends Component>(load: () => Promise<{ default: C }>, placeholder?: Component) =>
  defineAsyncComponent({
    loadingComponent: placeholder,
    delay: 0,
    async loader() {
      await shown()
      return load()
    },
    onError: (_, retry, __, attempts) => void setTimeout(retry, 1000 * 2 ** Math.min(attempts, 6)),
  })
