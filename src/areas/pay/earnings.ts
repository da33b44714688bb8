import { plain } from '../../kit/search.ts'
import { type ContrachequeResponseRec, inCents } from '../../records/people/payslip.ts'

/** What of a payslip's earnings is of one kind, in whatever way the payroll writes its name. */
export const earnedAs = ({ Rendimentos }: Pick<ContrachequeResponseRec, 'Rendimentos'>, kind: string) =>
  inCents(Rendimentos.filter(({ Tipo }) => plain(Tipo) === plain(kind))) / 100
