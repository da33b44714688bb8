/** What people do with the notes of a result: look at them, contest them, appeal, or, as the leader, analyse what was contested. */
export type Modo = 'ver' | 'contestar' | 'recorrer' | 'analisar'
