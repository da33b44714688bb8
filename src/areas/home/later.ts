import { lazy, shown } from '../../app/page/lazy.ts'
import Skeleton from '../../kit/Skeleton.vue'

// Whatever homes get from now on belongs here too, unless it would move what is there already.

/**
 * The names and icons of the services, without which the home shows none: the many files of what nobody waits for would hold
 * them up on a slow network.
 */
async function servicesFirst() {
  await shown()
  await import('../../app/catalogue/names.ts').catch(() => {})
}

export const Chat = lazy(() => import('../../app/chat/Common.Chat.vue'))
export const IngressoServidorCard = lazy(() => import('./blocks/Common.IngressoServidorCard.vue'))
/** It stands between other blocks, and keeps its place there. */
export const MyRequests = lazy(() => import('./blocks/MyRequests.vue'), Skeleton)
export const OpeningQueue = lazy(async () => {
  await servicesFirst()
  return import('../../app/openings/OpeningQueue.vue')
})

export async function behind() {
  await servicesFirst()
  return import('./behind.ts')
}
