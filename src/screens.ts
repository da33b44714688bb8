// Comes with the first screen that has one before it: only there can a tap meet the next.
import './runtime/double-tap.ts'
import './runtime/double-back.ts'
import type { AsyncComponentLoader } from 'vue'

/** Every file named Flow.Screen.vue in an area is a screen at /mirtal/Screen; what screens place lies in `blocks`. */
export const screens = import.meta.glob(['./areas/**/*.*.vue', '!**/blocks/**']) as Record<
  string,
  AsyncComponentLoader
>
