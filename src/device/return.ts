import { onScopeDispose } from 'vue'
import { isNative } from './native.ts'

/** Tells, until the screen ends, whenever the person comes back to it from another tab or app. */
export function useReturn(run: () => unknown) {
  if (isNative) {
    const listening = import('@capacitor/app').then(({ App }) => App.addListener('resume', run))
    return onScopeDispose(async () => (await listening).remove())
  }
  // The first load has this: a library's listener would bring along all else that screens use of it.
  const shown = () => document.hidden || run()
  document.addEventListener('visibilitychange', shown)
  onScopeDispose(() => document.removeEventListener('visibilitychange', shown))
}
