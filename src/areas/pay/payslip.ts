import { FOLHA_MENSAL, type ReferenciaResponseRec } from '../../records/people/payslip.ts'

export { FOLHA_13, FOLHA_MENSAL, totals } from '../../records/people/payslip.ts'

/** What tells one payslip of a registration from the others. */
export type Reference = Pick<ReferenciaResponseRec, 'Ano' | 'Mes' | 'IdTipoFolha' | 'Previa'>
/** How addresses name a payslip, and the payslip that they name. */
export const named = ({ Ano, Mes, IdTipoFolha }: Omit<Reference, 'Previa'>) => ({
  ano: Ano,
  mes: Mes,
  idTipoFolha: IdTipoFolha,
})
export const monthOf = ({ ano, mes, idTipoFolha }: ReturnType<typeof named>): Reference | undefined =>
  ano && mes ? { Ano: ano, Mes: mes, IdTipoFolha: idTipoFolha || FOLHA_MENSAL, Previa: false } : undefined

/** When its payroll closes, a preview becomes the payslip of the same month. */
export const sameMonth = (a: Reference, b: Reference) =>
  a.Ano === b.Ano && a.Mes === b.Mes && a.IdTipoFolha === b.IdTipoFolha

/** The last monthly payslip that will not change any more; `references` begin with the newest. */
export const latest = <T extends Reference>(references: T[]) =>
  references.find(({ Previa, IdTipoFolha }) => !Previa && IdTipoFolha === FOLHA_MENSAL) ?? references[0]
