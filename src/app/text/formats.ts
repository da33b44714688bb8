import { present } from '../../runtime/clock.ts'
import { now } from '../../runtime/record.ts'

/**
 * How people read dates, times and amounts: one way for each, on every screen. Dates and times are ISO text; the null date
 * shows nothing.
 */
/** "31/01/2027"; what isn't ISO stays as it came. */
export const formatDate = (iso: string) => iso.replace(/^(\d{4})-?([01]\d)-?([0-3]\d)(?!\d).*/, '$3/$2/$1')
/** "05/03 a 12/03/2027", "05/03/2027" for a single day, or "desde 05/03/2027" while it lasts. */
export function formatPeriod(start: string, end: string) {
  const [first, last] = [formatDate(start), formatDate(end)]
  if (!last) return first && `desde ${first}`
  if (first === last) return last
  return `${first.slice(-4) === last.slice(-4) ? first.slice(0, 5) : first} a ${last}`
}
/** "08:30", from a time or a moment. */
export const formatTime = (iso: string) => iso.slice(iso.indexOf('T') + 1).slice(0, 5)
const at = (iso: string, time: string) => iso && `${formatDate(iso)} às ${time}`
/** "31/01/2027 às 08:30" */
export const formatDateTime = (iso: string) => at(iso, formatTime(iso))
/** "31/01/2027 às 08:30:15", only where the second proves something: a clocked entry, an issued document, a signature. */
export const formatProof = (iso: string) => at(iso, iso.slice(11, 19))

/** Its formatter is made once: `toLocaleDateString` would make another for each of many months, which takes a phone long. */
function month(length: 'long' | 'short') {
  const { format } = new Intl.DateTimeFormat('pt-BR', { month: length, year: 'numeric' })
  return (iso: string) => {
    const date = new Date(`${iso.slice(0, 7)}-15T12:00`)
    return Number.isNaN(date.getTime()) ? '' : format(date)
  }
}
/** "março de 2027", from a day or a month. */
export const formatMonth = month('long')
const short = month('short')
/** "mar 2027", where room is short: chips, tabs, charts. */
export const formatShortMonth = (iso: string) => short(iso).replace(/\.? de /, ' ')
/** A month that comes as two numbers, the way that the others are written: "2027-03". */
export const isoMonth = (year: number, month: number) => `${year}-${String(month).padStart(2, '0')}`
/** Words at the beginning of a title or a line: "Março de 2027". */
export const atStart = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

/** Today as ISO text, by the clock of the server, which decides what is still in time. */
export const today = () => now(present()).slice(0, 10)

const reais = new Intl.NumberFormat('pt-BR', { style: 'currency', currency: 'BRL' })
export const formatMoney = (amount: number) => reais.format(amount)
const plain = new Intl.NumberFormat('pt-BR', { minimumFractionDigits: 2, maximumFractionDigits: 2 })
/** "1.234,50", for lists of amounts. */
export const formatAmount = (amount: number) => plain.format(amount)

export const emDias = (dias: number) => (dias === 1 ? '1 dia' : `${dias} dias`)
