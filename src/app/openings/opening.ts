import type { Component } from 'vue'

/** What may open by itself when a person arrives at a home. Each area declares its own in its `openings.ts`. */
export interface Opening {
  /** The name under which the server says that it is due. */
  name: string
  /** The lowest comes first; README.md lists those that are taken. */
  rank: number
  /** The homes on which it shows: the servants' alone, unless it names others. */
  homes?: string[]
  /**
   * `must` comes before all else, whatever the person is doing, at every arrival until the server says so no longer. A `card`
   * stands in the page. Without either it is a window, of which one opens each time the app starts.
   */
  as?: 'must' | 'card'
  /** What only this device knows. Without an answer of the server (`told` is then undefined) it is up to this alone. */
  isDue?: (told?: string) => boolean | Promise<boolean>
  /** What the home's own address asks for opens at once, about this. */
  asked?: () => string | undefined
  /** Whether only this device remembers that it was closed, until the person signs out. */
  local?: boolean
  /** Tells the server in an operation of its own that it was closed. */
  onClose?: (about: string) => unknown
  /** Loads the block that shows it. It gets `sobre`, and emits `fechar` for good or `adiar` until another time. */
  block?: () => Promise<{ default: Component }>
  /** What the block gets besides. */
  props?: object
  /** In place of a block: opens a screen. */
  open?: (about: string) => unknown
}
/** One that is due, and what it is about. */
export interface Due {
  opening: Opening
  about: string
}

export const HOME = '/mirtal/Home'
export const EVERY_HOME = [HOME, '/mirtal/HomeExServidor', '/mirtal/HomeUsuarioExterno']
