import { lookUp } from '../text/situation.ts'

/** How far something to fill in has come, as the server tells it. */
export type Preenchimento = 'aguardando-preenchimento' | 'aguardando-pendencia' | 'completo'

export const wordsOfPreenchimento = lookUp<string>(
  { 'aguardando-pendencia': 'Aguardando pendência', completo: 'Completo' },
  'Aguardando Preenchimento',
)
export const toneOfPreenchimento = lookUp<string>(
  { 'aguardando-pendencia': 'info', completo: 'good' },
  'warn',
)
