import { daysAfter, inYears, latestOf } from '../../../app/text/days.ts'
import { today } from '../../../app/text/formats.ts'
import type { ConsultarAuxilioAlimentacaoResponseRec } from './records.ts'

type Opcao = Pick<ConsultarAuxilioAlimentacaoResponseRec, 'InicioOpcao' | 'FimOpcao'>
export const isEmCurso = ({ InicioOpcao, FimOpcao }: Opcao) => Boolean(InicioOpcao && !FimOpcao)

/** The first month that isn't paid yet. Where the server doesn't say, that is about this one. */
const emAberto = (mes: string) => mes || today().slice(0, 7)

/** Whether it pays in `proximo`, the first month that isn't paid yet: what is given up for a later day still does. */
export function momentoDa({ InicioOpcao, FimOpcao }: Opcao, proximo: string) {
  const mes = emAberto(proximo)
  if (InicioOpcao.slice(0, 7) > mes) return 'futura'
  return InicioOpcao && (!FimOpcao || FimOpcao.slice(0, 7) >= mes) ? 'paga' : 'passada'
}

/**
 * On which days an option can end or, after the last one, begin: from the first month on that isn't paid yet, for a year,
 * since nobody plans further ahead.
 */
export function limitesDaOpcao({ InicioOpcao, FimOpcao }: Opcao, proximo: string) {
  const livre = FimOpcao ? daysAfter(FimOpcao, 1) : InicioOpcao
  const primeiro = `${emAberto(proximo)}-01`
  return { min: latestOf(livre, primeiro), max: inYears(primeiro, 1) }
}
