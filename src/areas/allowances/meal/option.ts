import { formatDate } from '../../../app/text/formats.ts'
import type { ConsultarAuxilioAlimentacaoResponseRec } from './records.ts'

type Opcao = Pick<ConsultarAuxilioAlimentacaoResponseRec, 'InicioOpcao' | 'FimOpcao'>
export const isEmCurso = ({ InicioOpcao, FimOpcao }: Opcao) => Boolean(InicioOpcao && !FimOpcao)

/** Whether it pays in `mes`, the first month that isn't paid yet: what is given up for a later day still does. */
export function momentoDa({ InicioOpcao, FimOpcao }: Opcao, mes: string) {
  if (InicioOpcao.slice(0, 7) > mes) return 'futura'
  return InicioOpcao && (!FimOpcao || FimOpcao.slice(0, 7) >= mes) ? 'paga' : 'passada'
}

/** From the first month that isn't paid yet, for a year: nobody plans further ahead. */
export const limitesDaOpcao = (mes: string) => ({
  min: `${mes}-01`,
  max: `${Number(mes.slice(0, 4)) + 1}${mes.slice(4)}-01`,
})

/** What is wrong with the day on which an option is to begin or to end: `mes` is the first month that isn't paid yet. */
export function problemaDaData(data: string, opcao: Opcao, mes: string) {
  if (!data) return 'Informe a data.'
  if (isEmCurso(opcao) && data < opcao.InicioOpcao)
    return `Você recebe o auxílio desde ${formatDate(opcao.InicioOpcao)}. Informe uma data posterior.`
  if (opcao.FimOpcao && data <= opcao.FimOpcao)
    return `A opção anterior vai até ${formatDate(opcao.FimOpcao)}. Informe uma data posterior.`
  const { min, max } = limitesDaOpcao(mes)
  if (data < min) return `Informe uma data a partir de ${formatDate(min)}.`
  return data > max ? `Informe uma data até ${formatDate(max)}.` : ''
}
