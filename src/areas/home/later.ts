import { type Component, defineAsyncComponent } from 'vue'

/**
 * What a home can be used without comes once it shows. Whatever homes get from now on belongs here too, unless it would
 * move what is there already.
 */
const later = (load: () => Promise<{ default: Component }>) =>
  defineAsyncComponent(async () => {
    await new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
    return load()
  })

export const Chat = later(() => import('../../app/chat/Common.Chat.vue'))
