import { type Component, defineAsyncComponent } from 'vue'

const shown = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))

/**
 * What a home can be used without comes once it shows. Whatever homes get from now on belongs here too, unless it would
 * move what is there already.
 */
const later = (load: () => Promise<{ default: Component }>) =>
  defineAsyncComponent(async () => {
    await shown()
    return load()
  })

export const Chat = later(() => import('../../app/chat/Common.Chat.vue'))
export const IngressoServidorCard = later(() => import('./blocks/Common.IngressoServidorCard.vue'))
export const OpeningQueue = later(() => import('../../app/openings/OpeningQueue.vue'))

/** What the home checks behind the scenes. */
export async function checks() {
  await shown()
  return import('../../app/checks/session.ts')
}

export async function countMessages() {
  await shown()
  return (await import('./unread.ts')).countMessages()
}
