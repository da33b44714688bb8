import { onScopeDispose, watch } from 'vue'
import { keep } from '../../device/storage.ts'
import { client } from '../client.ts'

/** The page came back by itself: the same person still sits in front of it. */
function isSameVisit() {
  const [load] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  const wasDiscarded = 'wasDiscarded' in document && document.wasDiscarded
  return load?.name === location.href && (load.type === 'reload' || wasDiscarded)
}

/**
 * What is typed on a screen that files nothing waits in this tab until `drop`, and Back or a reload find it. Signing out
 * removes it. Whoever types without an account may sit at a computer for all, and leaves nothing behind but to a page that
 * loads again.
 */
export function keepTyped(dados: object) {
  const key = `mirtal.digitado.${location.pathname}${location.search}`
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
