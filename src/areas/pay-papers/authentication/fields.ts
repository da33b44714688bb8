import { FormatarCPF, mask } from '../../../app/text/masks.ts'
import { digitsOf } from '../../../app/text/text.ts'
import { typedDate } from '../../../app/text/validation.ts'
import type { Mask } from '../../../kit/mask.ts'

/** A box of a check: what is printed on the paper. */
export interface Campo {
  /** Its element. */
  id: string
  label: string
  hint?: string
  mask?: Mask
  /** Puts the text in order once the box is left, where it isn't done while one types. */
  format?: (text: string) => string
  /** What stands under the box when its text can't be right. */
  wrong: (text: string) => string | false
  numeric?: boolean
  /** Tells of the box's text whether the check can be asked for; of several such boxes, the one edited last decides. */
  enables?: (text: string) => boolean
}

const isLong = (length: number) => (text: string) => text.replace(/[./:-]/g, '').length === length
const eleven = (cpf: string) => isLong(11)(cpf) && digitsOf(cpf).length === 11

export const cpf: Campo = {
  id: 'Input_CPF',
  label: 'CPF',
  mask: FormatarCPF,
  numeric: true,
  wrong: text => !eleven(text) && 'Digite os 11 números do CPF.',
}
export const ano: Campo = {
  id: 'Input_Ano',
  label: 'Ano',
  mask: mask('0000', { fromEnd: true }),
  numeric: true,
  wrong: text => text.length < 4 && 'Digite o ano com 4 números.',
}
export const mes: Campo = {
  id: 'Input_Mes',
  label: 'Mês',
  hint: 'De 1 a 12. No 13º salário, é 12.',
  mask: mask('00', { fromEnd: true }),
  numeric: true,
  wrong: text =>
    !(Number(text) >= 1 && Number(text) <= 12) && 'Digite o mês, de 1 a 12. No 13º salário, é 12.',
}
const hour = (text: string) =>
  !/^([01]\d|2[0-3]):[0-5]\d:[0-5]\d$/.test(text) && 'Digite hora, minutos e segundos.'
const clock = mask('00:00:00')
export const horas: Campo = {
  id: 'Input_Horas',
  label: 'Hora da emissão',
  hint: 'Com os segundos, como no documento',
  // Papers print it behind the date, and people copy both.
  mask: text => clock(text.replace(/^\D*\d\d\/\d\d\/\d{4}/, '')),
  numeric: true,
  wrong: hour,
}
const printed = mask('AAAA.AAAA.AAAA.AAAA.AAAA.AAAA', { fromEnd: true })
export const numero: Campo = {
  id: 'Input_NumeroAutenticacao',
  label: 'Número de autenticação',
  hint: '24 letras e números, no fim do documento',
  mask: text => printed(text).toUpperCase(),
  wrong: text => text.length < 29 && 'Digite as 24 letras e números.',
}

/** The date must exist: the check would only find nothing. */
const date = (text: string) => !typedDate(text) && 'Digite dia, mês e ano.'
export const dataVersao: Campo = {
  id: 'Input_DataVersao',
  label: 'Data da emissão',
  mask: mask('00/00/0000'),
  numeric: true,
  enables: isLong(8),
  wrong: date,
}
export const horaVersao: Campo = { ...horas, id: 'Input_HoraVersao', enables: isLong(6) }

/** Formatted as a whole once its box is left: the first eleven digits that stand together. */
export const FormatarCPFInstituidor = (text: string) =>
  text.replace(/(\d{3})(\d{3})(\d{3})(\d{2})/, '$1.$2.$3-$4')
export const cpfInstituidor: Campo = {
  ...cpf,
  label: 'CPF de quem paga a pensão',
  mask: undefined,
  format: FormatarCPFInstituidor,
  enables: isLong(11),
}
