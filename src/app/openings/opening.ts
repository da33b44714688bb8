import type { Component } from 'vue'

/** What may open by itself when a person arrives at a home. Each area declares its own in its `openings.ts`. */
export interface Opening {
  name: string
  /** The lowest comes first; README.md lists those that are taken. */
  rank: number
  /** The homes on which it shows: the servants' alone, unless it names others. */
  homes?: string[]
  /**
   * `must` comes before all else, whatever the person is doing, at every arrival until it isn't due any more. A `card` stands
   * in the page. Without either it is a window, of which one opens each time the app starts.
   */
  as?: 'must' | 'card'
  /** Opens also at the first start of a person on this device. */
  welcomes?: boolean
  /** Whether the person has it to see, as this device knows or the server tells. Whom that refuses has nothing there. */
  isDue: () => boolean | Promise<boolean>
  /**
   * What it is about this time, such as a day or a year: once seen, it doesn't open here again until that changes. Without it,
   * `isDue` alone decides.
   */
  about?: () => string
  /** What the home's own address asks for opens at once, about this. */
  asked?: () => string | undefined
  /** Tells the server that it was closed. */
  onClose?: () => unknown
  /** Loads the block that shows it. It emits `fechar` for good or `adiar` until another time. */
  block?: () => Promise<{ default: Component }>
  /** What the block gets. */
  props?: object
  /** In place of a block: opens a screen. */
  open?: () => unknown
}

export const HOME = '/mirtal/Home'
export const EVERY_HOME = [HOME, '/mirtal/HomeExServidor', '/mirtal/HomeUsuarioExterno']
