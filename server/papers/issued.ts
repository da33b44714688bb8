import { randomInt } from 'node:crypto'
import type { totals } from '../../src/records/people/payslip.ts'
import { isoDateTime, now } from '../runtime/clock.ts'
import { collection } from '../runtime/store.ts'

/** What is printed on a document so that others can check it. */
export interface Proof {
  /** When it was issued ("2027-01-04T10:32:05"). */
  issued: string
  /** Six groups of four letters and digits, with points between them. */
  number: string
}

/** What whoever checks a paper compares with it: a genuine number can stand on an altered one. */
interface Told {
  Nome: string
  /** What it is: "Contracheque de dezembro de 2026". */
  Documento: string
  Orgao: string
  /** What it declares, where it is no list of amounts. */
  Texto?: string
  Valores?: { Nome: string; Valor: number }[]
}
/** The sums of what a paper on pay shows. */
export const paid = ({ rendimentos, descontos, liquido }: ReturnType<typeof totals>): Told['Valores'] => [
  { Nome: 'Rendimentos', Valor: rendimentos },
  { Nome: 'Descontos', Valor: descontos },
  { Nome: 'Valor líquido', Valor: liquido },
]
export type PaperKind = 'contracheque' | 'rendimentos' | 'pessoal' | 'diarias' | 'pensao'
interface IssuedPaper extends Proof {
  kind: PaperKind
  /** What else is printed on it and asked for in its check: its year, the CPF of whom it is about. */
  printed: Record<string, string>
  /** As it stood at that moment; what it was made from may change. */
  told: Told
}
/** Every paper issued, by its number without the points. */
const papers = collection<IssuedPaper>('papel-emitido')

// Without the signs that people mistake for each other.
const SIGNS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789'
const group = () => Array.from({ length: 4 }, () => SIGNS[randomInt(SIGNS.length)]).join('')
const keyOf = (number: string) => number.replace(/[^A-Za-z0-9]/g, '').toUpperCase()

export function issue(
  kind: PaperKind,
  printed: Record<string, string>,
  told: Told,
  issued = isoDateTime(now()),
): Proof {
  const proof = { issued, number: Array.from({ length: 6 }, group).join('.') }
  papers.add(keyOf(proof.number), { kind, printed, told, ...proof })
  return proof
}

/** The paper on which all this is printed; the moment of its issue counts as far as it is given. */
export const findPaper = (
  kind: PaperKind,
  { number, issued = '', ...printed }: Record<string, string> & { number: string },
) =>
  papers
    .of(keyOf(number))
    .find(
      paper =>
        paper.kind === kind &&
        paper.issued.endsWith(issued) &&
        Object.entries(printed).every(([name, value]) => paper.printed[name] === value),
    )

/** All that was issued of one kind, for whoever tries the app without a paper. */
export const papersOf = (kind: PaperKind) => papers.all().filter(paper => paper.kind === kind)
