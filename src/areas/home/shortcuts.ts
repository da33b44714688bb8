import type { Component } from 'vue'
import { isBuilt } from '../../runtime/navigation.ts'

/** A way to a screen, from the home. */
export interface Shortcut {
  NomeTela: string
  Nome: string
  icon: Component
  /** What a tap does, where it does more than open the screen. */
  open?: () => unknown
}
/** Those whose screens the app has. */
export const built = <T extends Pick<Shortcut, 'NomeTela'>>(shortcuts: T[]) =>
  shortcuts.filter(({ NomeTela }) => isBuilt(`/mirtal/${NomeTela}`))
