import { computed, onBeforeUnmount } from 'vue'
import { isLeading, lead, openPath, position, router, TRAIL, way } from '../../runtime/navigation.ts'

interface Page {
  label: string
  address: string
}

/** What the screen that was last left hands to the one that it opened. */
let left: { path: string; pages: Page[] } | undefined

/**
 * The pages that led to the present screen, as the trail takes them. They stand with the screen in the tab's history, where
 * Back and a reload find them. Steps of a form are none of them.
 */
export function useTrail(title: () => string, isStep: () => boolean | undefined) {
  const { state } = history
  const { fullPath, path } = router.currentRoute.value
  const isOpener = left && state.back?.split('?')[0] === left.path
  const pages: Page[] = state[TRAIL] ?? (isOpener ? left!.pages : [])
  if (!state[TRAIL]) history.replaceState({ ...state, [TRAIL]: pages }, '')

  /** Who comes round to the same page again has not gone further. */
  const before = computed(() => {
    const same = pages.findIndex(({ label }) => label === title())
    return same < 0 ? pages : pages.slice(0, same)
  })
  onBeforeUnmount(() => {
    const own = isStep() ? [] : [{ label: title(), address: fullPath }]
    left = { path, pages: [...before.value, ...own] }
  })
  return computed(() => {
    const last = before.value.slice(-4)
    return {
      PaginaAnteriorLabel: last[0]?.label,
      PaginaAnteriorLabel2: last[1]?.label,
      PaginaAnteriorLabel3: last[2]?.label,
      PaginaAnteriorLabel4: last[3]?.label,
      enderecos: last.map(({ address }) => address),
    }
  })
}

/** Goes back to where this address was last open; where it wasn't, it opens. */
export function returnTo(address: string) {
  if (isLeading()) return
  const steps = way().slice(0, position()).reverse().indexOf(address)
  if (steps < 0) openPath(address)
  else lead(-steps - 1)
}
