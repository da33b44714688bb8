/** How the browser over the app names itself, besides the phone's own name for it. */
export const OVER_APP = 'Mirtal-sobre-o-app'
/** Whether this page of ours is only somebody's way back from an outside page to the app on their phone. */
export const isWayBack = navigator.userAgent.endsWith(OVER_APP)

/**
 * That browser tells the app no address for the first page that it finishes, which this one may be. Loading once more gives
 * it one to tell, and the app closes it.
 */
export function leadBack() {
  const [{ type }] = performance.getEntriesByType('navigation') as [PerformanceNavigationTiming]
  if (type !== 'reload') addEventListener('load', () => setTimeout(() => location.reload(), 100))
}
