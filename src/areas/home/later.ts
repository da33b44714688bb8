import { lazy, shown } from '../../app/page/lazy.ts'
import Skeleton from '../../kit/Skeleton.vue'

// Whatever homes get from now on belongs here too, unless it would move what is there already.

export const Chat = lazy(() => import('../../app/chat/Common.Chat.vue'))
export const IngressoServidorCard = lazy(() => import('./blocks/Common.IngressoServidorCard.vue'))
/** It stands between other blocks, and keeps its place there. */
export const MyRequests = lazy(() => import('./blocks/MyRequests.vue'), Skeleton)
export const OpeningQueue = lazy(() => import('../../app/openings/OpeningQueue.vue'))

/** What the home checks behind the scenes. */
export async function checks() {
  await shown()
  return import('../../app/checks/session.ts')
}

/** What the device keeps of the server's data. */
export async function copies() {
  await shown()
  return import('../../app/offline/synchronisation.ts')
}

/** What the person has chosen for their home, on whatever device. */
export async function chosen() {
  await shown()
  return (await import('./chosen.ts')).takeChosen()
}

export async function countMessages() {
  await shown()
  return (await import('./unread.ts')).countMessages()
}
