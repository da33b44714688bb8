/** The native shell puts its bridge on the page before any script runs; a browser has none. */
const bridge = (globalThis as { Capacitor?: { isNativePlatform(): boolean; getPlatform(): string } })
  .Capacitor

/** Whether the app runs inside the native shell. */
export const isNative = bridge?.isNativePlatform() ?? false
export const platform = (isNative ? bridge?.getPlatform() : 'web') as 'web' | 'android' | 'ios'
