import { onScopeDispose, watch } from 'vue'
import { client } from '../../../app/client.ts'
import { keep } from '../../../device/storage.ts'

/** The page came back by itself: the same person still sits in front of it. */
function isSameVisit() {
  const [load] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  const wasDiscarded = 'wasDiscarded' in document && document.wasDiscarded
  return load?.name === location.href && (load.type === 'reload' || wasDiscarded)
}

/**
 * So much to copy is not typed twice: it waits in this tab until the paper is found. Signing out removes it. Whoever checks
 * without an account may sit at a computer for all, and leaves nothing behind but to a page that loads again.
 */
export function keepTyped(dados: object) {
  const key = `mirtal.conferindo.${location.pathname}${location.search}`
  const drop = () => keep(key, '', sessionStorage)
  if (client.TokenJWT || isSameVisit()) Object.assign(dados, JSON.parse(sessionStorage.getItem(key) ?? '{}'))
  else drop()
  watch(
    () => JSON.stringify(dados),
    typed => keep(key, typed, sessionStorage),
    { flush: 'sync' },
  )
  onScopeDispose(() => client.TokenJWT || drop())
  return { drop }
}
