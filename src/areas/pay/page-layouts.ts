import { useMediaQuery, useScreenOrientation } from '@vueuse/core'
import { onScopeDispose, watchEffect } from 'vue'
import { isPhone } from '../../device/phone.ts'
import './page-layouts.css'

/** Gives a chart the whole page while a phone lies on its side. The page is itself again when the screen or block goes. */
export function usePageLayouts() {
  if (!isPhone()) return
  const { orientation } = useScreenOrientation()
  // A desk's browser that plays a phone still tells of the desk's screen.
  const wide = useMediaQuery('(orientation: landscape)')
  const lay = (sideways: boolean) => document.body.classList.toggle('sideways', sideways)
  watchEffect(() => lay(wide.value && Boolean(orientation.value?.startsWith('landscape'))))
  onScopeDispose(() => lay(false))
}
