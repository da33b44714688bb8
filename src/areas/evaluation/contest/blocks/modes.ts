import type { Press } from '../../../../kit/busy.ts'

/** What people do with the notes of a result: look at them, contest them, appeal, or, as the leader, analyse what was contested. */
type Modo = 'ver' | 'contestar' | 'recorrer' | 'analisar'

/** How a goal or a factor stands in a list of them. */
export interface NaLista {
  IdCiclo: string
  modo?: Modo
  /** The item to which the screen leads. */
  ItemComFoco?: string
  /** Opens the screen on which it is contested or analysed. */
  onAlterar?: Press
}
