import { lookUp } from '../text/situation.ts'

/** How far something to fill in has come, as the server tells it. */
export type Preenchimento = 'aguardando-preenchimento' | 'aguardando-pendencia' | 'completo'

export const wordsOfPreenchimento = lookUp<string>(
  { 'aguardando-pendencia': 'Pendente', completo: 'Completo' },
  'A preencher',
)
export const toneOfPreenchimento = lookUp<string>(
  { 'aguardando-pendencia': 'info', completo: 'good' },
  'warn',
)
