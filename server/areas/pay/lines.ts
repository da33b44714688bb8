import type { RubricasRendimentoItemRec } from '../../../src/records/people/payslip.ts'
import { cents } from './taxes.ts'

export interface Line extends RubricasRendimentoItemRec {
  /** What is paid ahead is taken back in so many payslips. */
  times?: number
}
/** The kinds of earnings: what also counts for the pension, what is only taxed, and what is neither. */
export const [PERMANENT, OCCASIONAL, ALLOWANCE] = ['Permanente', 'Eventual', 'Indenização']
export const [COMPULSORY, AUTHORISED] = ['Obrigatório', 'Autorizado']
export const line = (Nome: string, Valor: number, Tipo: string): Line => ({ Nome, Valor: cents(Valor), Tipo })
export const sum = (lines: Line[], ...kinds: string[]) =>
  lines.reduce((sum, { Valor, Tipo }) => sum + (kinds.includes(Tipo) ? Valor : 0), 0)
