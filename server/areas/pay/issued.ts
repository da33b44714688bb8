import { randomInt } from 'node:crypto'
import type { ContrachequeResponseRec } from '../../../src/records/people/payslip.ts'
import { isoDateTime, now } from '../../runtime/clock.ts'
import { collection } from '../../runtime/store.ts'

/** What is printed on a document so that others can check it. */
export interface Proof {
  /** When it was issued ("2027-01-04T10:32:05"). */
  issued: string
  /** Six groups of four letters and digits, with points between them. */
  number: string
}
interface Issued extends Proof, Pick<ContrachequeResponseRec, 'Ano' | 'Mes' | 'IdTipoFolha'> {
  registration: string
}
/** Every payslip issued as a document, by the CPF of the person paid. */
const issuedPayslips = collection<Issued>('contracheque-emitido')

// Without the signs that people mistake for each other.
const SIGNS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789'
const group = () => Array.from({ length: 4 }, () => SIGNS[randomInt(SIGNS.length)]).join('')

export function issue(
  cpf: string,
  registration: string,
  { Ano, Mes, IdTipoFolha }: ContrachequeResponseRec,
): Proof {
  const proof = { issued: isoDateTime(now()), number: Array.from({ length: 6 }, group).join('.') }
  issuedPayslips.add(cpf, { registration, Ano, Mes, IdTipoFolha, ...proof })
  return proof
}
