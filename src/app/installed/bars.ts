import { SystemBars, SystemBarsStyle, SystemBarType } from '@capacitor/core'

/**
 * Android's own buttons below the page are white, like the clock above it. Newer phones have the page reach under them,
 * where its bar is white, too: there they must be dark.
 */
const under = document.createElement('span')
under.style.cssText = 'position: fixed; height: env(safe-area-inset-bottom)'
document.body.append(under)
const watching = new ResizeObserver(() => {
  if (!under.offsetHeight) return
  watching.disconnect()
  under.remove()
  void SystemBars.setStyle({ bar: SystemBarType.NavigationBar, style: SystemBarsStyle.Light })
})
watching.observe(under)
