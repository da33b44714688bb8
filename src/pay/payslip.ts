import type {
  ContrachequeResponseRec,
  ReferenciaResponseRec,
  RubricasRendimentoItemRec,
} from '../records/people/payslip.ts'

export const FOLHA_MENSAL = 1
export const FOLHA_13 = 2

/** What tells one payslip of a registration from the others. */
export type Reference = Pick<ReferenciaResponseRec, 'Ano' | 'Mes' | 'IdTipoFolha' | 'Previa'>
/** When its payroll closes, a preview becomes the payslip of the same month. */
export const sameMonth = (a: Reference, b: Reference) =>
  a.Ano === b.Ano && a.Mes === b.Mes && a.IdTipoFolha === b.IdTipoFolha

/** The last monthly payslip that will not change any more; `references` begin with the newest. */
export const latest = <T extends Reference>(references: T[]) =>
  references.find(({ Previa, IdTipoFolha }) => !Previa && IdTipoFolha === FOLHA_MENSAL) ?? references[0]

const inCents = (lines: RubricasRendimentoItemRec[]) =>
  lines.reduce((sum, { Valor }) => sum + Math.round(Valor * 100), 0)

/** Every sum that is shown or printed comes from the lines. */
export function totals({
  Rendimentos,
  Descontos,
}: Pick<ContrachequeResponseRec, 'Rendimentos' | 'Descontos'>) {
  const [earned, deducted] = [inCents(Rendimentos), inCents(Descontos)]
  return { rendimentos: earned / 100, descontos: deducted / 100, liquido: (earned - deducted) / 100 }
}

const short = new Intl.DateTimeFormat('pt-BR', { month: 'short' })
const long = new Intl.DateTimeFormat('pt-BR', { month: 'long' })

/** "dez 2026", "13º 2026" */
export const shortName = ({ Ano, Mes, IdTipoFolha }: Omit<Reference, 'Previa'>) =>
  `${IdTipoFolha === FOLHA_13 ? '13º' : short.format(new Date(Ano, Mes - 1)).replace('.', '')} ${Ano}`

/** "dezembro", "13º salário" */
export const monthName = ({ Ano, Mes, IdTipoFolha }: Omit<Reference, 'Previa'>) =>
  IdTipoFolha === FOLHA_13 ? '13º salário' : long.format(new Date(Ano, Mes - 1))

/** "dezembro de 2026", "13º salário de 2026" */
export const longName = (reference: Omit<Reference, 'Previa'>) =>
  `${monthName(reference)} de ${reference.Ano}`
