import { onScopeDispose } from 'vue'
import { isNative } from './native.ts'

/** Tells, until the screen ends, whenever the person comes back to it from another tab or app. */
export function useReturn(run: () => unknown) {
  if (isNative) {
    const listening = import('@capacitor/app').then(({ App }) => App.addListener('resume', run))
    onScopeDispose(async () => (await listening).remove())
    return
  }
  // By hand: everybody's first load does without the library for it.
  const hear = () => document.hidden || run()
  document.addEventListener('visibilitychange', hear)
  onScopeDispose(() => document.removeEventListener('visibilitychange', hear))
}
