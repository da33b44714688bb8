import { type Component, defineAsyncComponent } from 'vue'

export const shown = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))

/** What a screen can be used without comes once the screen shows, so that nobody's first load waits for it. */
export const later = (load: () => Promise<{ default: Component }>) =>
  defineAsyncComponent(async () => {
    await shown()
    return load()
  })
