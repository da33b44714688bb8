import type { AsyncComponentLoader } from 'vue'

/** Every file named Flow.Screen.vue in an area's folder is a screen at /mirtal/Screen. */
export const screens = import.meta.glob('./*/*.*.vue') as Record<string, AsyncComponentLoader>
