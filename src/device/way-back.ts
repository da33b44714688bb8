/**
 * This page of ours is only somebody's way back from an outside page to the app on their phone. The browser over the app
 * tells no address for the first page that it finishes, which this one may be. Loading once more gives it one to tell, and
 * the app closes it.
 */
const [{ type }] = performance.getEntriesByType('navigation') as [PerformanceNavigationTiming]
const again = () => setTimeout(() => location.reload(), 100)
if (type !== 'reload') {
  if (document.readyState === 'complete') again()
  else addEventListener('load', again)
}

export {}
