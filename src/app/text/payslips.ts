import { FOLHA_13, type ReferenciaResponseRec } from '../../records/people/payslip.ts'
import { formatMonth, formatShortMonth, isoMonth } from './formats.ts'

type Reference = Pick<ReferenciaResponseRec, 'Ano' | 'Mes' | 'IdTipoFolha'>

/** "dezembro", "13º salário" */
export const monthName = ({ Ano, Mes, IdTipoFolha }: Reference) =>
  IdTipoFolha === FOLHA_13 ? '13º salário' : formatMonth(isoMonth(Ano, Mes)).split(' ')[0]!
/** "dez 2026", "13º 2026" */
export const shortName = ({ Ano, Mes, IdTipoFolha }: Reference) =>
  IdTipoFolha === FOLHA_13 ? `13º ${Ano}` : formatShortMonth(isoMonth(Ano, Mes))
/** "dezembro de 2026", "13º salário de 2026" */
export const longName = (reference: Reference) => `${monthName(reference)} de ${reference.Ano}`
