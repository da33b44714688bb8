import type { Mask } from '../../kit/mask.ts'
import { digitsOf, withoutPunctuation } from './text.ts'

const FITS: Record<string, RegExp> = { 0: /[0-9]/, 9: /[0-9]/, A: /[A-Za-z0-9]/ }
interface MaskOptions {
  /** Fill the pattern from its end, so that the last group is always whole. */
  fromEnd?: boolean
  /** Let what is typed beyond the pattern stand at its end, for a check to find, instead of dropping it. */
  open?: boolean
}

/** In a pattern, "0" and "9" stand for a digit and "A" for a letter or digit; the rest is put in as one types. */
export function mask(pattern: string, { fromEnd = false, open = false }: MaskOptions = {}): Mask {
  const places = [...pattern.matchAll(/[09A]/g)].map(found => found.index)
  return text => {
    const typed: string[] = []
    for (const char of text) {
      const place = places[typed.length] ?? (open ? places.at(-1) : undefined)
      if (place !== undefined && FITS[pattern[place]!]!.test(char)) typed.push(char)
    }
    if (!typed.length) return ''
    const used = places.slice(fromEnd ? -typed.length : 0).slice(0, typed.length)
    const rest = typed.slice(used.length).join('')
    return (
      pattern.slice(fromEnd ? used[0] : 0, used.at(-1)! + 1).replace(/[09A]/g, () => typed.shift()!) + rest
    )
  }
}

export const FormatarCEP = mask('00.000-000', { open: true })
export const FormatarCNPJ = mask('00.000.000/0000-00', { open: true })

/** Whatever the number's length, the check digits are its last two. */
export const FormatarCPF: Mask = cpf =>
  digitsOf(cpf)
    .replace(/^(\d{3})(?=\d)/, '$1.')
    .replace(/\.(\d{3})(?=\d)/, '.$1.')
    .replace(/(\d{3})(\d{1,2})$/, '$1-$2')
export const UnMaskCPF = digitsOf

/** Enough of an address for its owner to know it, and nobody else. */
export const MascararEmail = (email: string) => email.replace(/^(.{1,2})[^@]*(?=@)/, '$1•••')

const dateMask = mask('00/00/0000')
/** A date as it is typed, or an ISO date, the way people read it. */
export const FormatarData: Mask = data => dateMask(data.replace(/^(\d{4})-(\d\d)-(\d\d)(T.*)?$/, '$3/$2/$1'))

const beforeLast = (text: string) => text.replace(/.?$/u, '-$&')
/** A bank branch loses its leading zeros; an account keeps them. */
export const FormatarAgenciaComDigito: Mask = agencia =>
  beforeLast(withoutPunctuation(agencia.replace(/^0+/, '')))
export const FormatarNumeroContaComDigito: Mask = conta => beforeLast(withoutPunctuation(conta))

/** The digits typed, read as cents: amounts shift in from the right. */
function moneyMask(shortest: number): Mask {
  return text => {
    const cents = digitsOf(text).replace(/^0+(?=\d)/, '')
    const digits = cents ? cents.padStart(shortest, '0') : ''
    return digits.replace(/(\d{2})$/, ',$1').replace(/^(\d+)(\d{3},)/, '$1.$2')
  }
}
export const FormatarValorMonetario = moneyMask(3)
/** The amount without filling zeros, as the forms of allowances and courses show it. */
export const MascaraValorSemZeros = moneyMask(1)
/** The amount that a masked text stands for. */
export const amountOf = (masked: string) => Number(digitsOf(masked)) / 100
