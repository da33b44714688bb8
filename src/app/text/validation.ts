import { settings } from '../settings.ts'

export const TemSomenteNumerosLetras = (textInput: string) => /^[A-Za-z0-9]+$/.test(textInput)

export const ValidaProfileLinkedin = (profile: string) => profile.includes(`${settings.professionalNetwork}/`)

/** What is wrong with a typed year, or nothing. */
export function ValidarAno(Ano: string, AnoObrigatorio: boolean) {
  if (Ano.length <= 4 && /^0*$/.test(Ano.trim())) return AnoObrigatorio ? 'Campo obrigatório' : ''
  if (!/^[1-9][0-9]{3}$/.test(Ano)) return 'Ano deve ter 4 dígitos'
  return Ano < '1940' ? 'Ano deve ser maior ou igual a 1940' : ''
}

/** Whether a typed text is a date of the calendar: day, month and year with "/", "-" or "." between them. */
export const ValidarData = (dataParam: string) => typedDate(dataParam) !== ''

/** The ISO date of a typed one; empty when there is no such date. */
export function typedDate(text: string) {
  const [, day, month, year] = /^(\d{2})[-./](\d{2})[-./](\d{4})$/.exec(text) ?? []
  if (!year) return ''
  const leap = Number(year) % (year.endsWith('00') ? 400 : 4) === 0
  const days = [31, leap ? 29 : 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31][Number(month) - 1] ?? 0
  return Number(day) >= 1 && Number(day) <= days ? `${year}-${month}-${day}` : ''
}

/** A continuation of a vacation instalment has a number like 1.2. */
export const EhParcelaDeContinuacao = (numParcela: string) => /^\d+\.\d+$/.test(numParcela)

export const isEmail = (text: string) => /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text)

/** The problem, where nothing was filled in. */
export const needed = (value: string, problem: string) => (value.trim() ? '' : problem)
