import { useEventListener } from '@vueuse/core'
import { onScopeDispose } from 'vue'
import { isNative } from './native.ts'

/** Tells, until the screen ends, whenever the person comes back to it from another tab or app. */
export function useReturn(run: () => unknown) {
  if (!isNative) return void useEventListener(document, 'visibilitychange', () => !document.hidden && run())
  const listening = import('@capacitor/app').then(({ App }) => App.addListener('resume', run))
  onScopeDispose(async () => (await listening).remove())
}
