import type { Mask } from '../../kit/mask.ts'
import { TelefoneRec } from '../../records/people/contact.ts'
import { digitsOf } from '../text/text.ts'

/** Contacts and other apps give numbers with the country's code, which is no area code, or with the zero of a long-distance call. */
const digitsDe = (text: string) =>
  digitsOf(text.replace(/^\s*(\+|00)55/, ''))
    .replace(/^0+/, '')
    .slice(0, 11)

/** A number as people write it: "(61) 98765-4321" or "(61) 3321-4321". */
export const FormatarTelefone: Mask = text => {
  const digits = digitsDe(text)
  const [area, number] = [digits.slice(0, 2), digits.slice(2)]
  if (!number) return area && `(${area}`
  const first = number.length > 8 ? 5 : 4
  return `(${area}) ${number.slice(0, first)}${number.length > first ? '-' : ''}${number.slice(first)}`
}

/** The record of a typed number. An empty one is no phone at all. */
export function telefoneDe(text: string) {
  const digits = digitsDe(text)
  if (!digits) return TelefoneRec()
  const Formatado = FormatarTelefone(digits)
  return TelefoneRec({ Ddi: '55', Ddd: digits.slice(0, 2), Numero: digits.slice(2), Formatado })
}

/** What is wrong with a phone, or nothing. None at all is fine. */
export function problemaDoTelefone({ Ddd, Numero }: TelefoneRec, tipo: 'celular' | 'fixo' = 'celular') {
  const digits = Ddd + Numero
  if (!digits) return ''
  if (!/^[1-9]{2}/.test(digits)) return 'Comece pelo DDD, sem o zero.'
  if (tipo === 'celular')
    return /^..9\d{8}$/.test(digits) ? '' : 'Um celular tem DDD e 9 números, e começa com 9.'
  return /^..[2-5]\d{7}$/.test(digits) ? '' : 'Um telefone fixo tem DDD e 8 números.'
}

/** Whether somebody can be called there, on a mobile or not. */
export const isTelefone = (telefone: TelefoneRec) =>
  Boolean(telefone.Numero) && (!problemaDoTelefone(telefone) || !problemaDoTelefone(telefone, 'fixo'))

/** What is wrong with both phones of a registration, by field. One of them is needed, whichever it is. */
export const problemasDosTelefones = (telefones: Record<'TelefoneCelular' | 'TelefoneFixo', TelefoneRec>) => {
  const { TelefoneCelular, TelefoneFixo } = telefones
  const nenhum = !TelefoneCelular.Numero && !TelefoneFixo.Numero
  return {
    TelefoneCelular: nenhum ? 'Informe ao menos um telefone.' : problemaDoTelefone(TelefoneCelular),
    TelefoneFixo: problemaDoTelefone(TelefoneFixo, 'fixo'),
  }
}
