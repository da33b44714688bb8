import type { Component } from 'vue'

/** A way to a screen, from the home. */
export interface Shortcut {
  NomeTela: string
  Nome: string
  icon: Component
  /** What a tap does, where it does more than open the screen. */
  open?: () => unknown
}
