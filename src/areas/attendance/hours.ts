import type { FrequenciaEventoItemRec, RegistroFrequenciaRec } from './records.ts'

const pad = (number: number) => String(number).padStart(2, '0')

/** Minutes as hours and minutes, "-01:15"; hours have as many digits as they need. */
export const timePadding = (minutosTotal: number) => {
  const minutes = Math.abs(minutosTotal)
  return `${minutosTotal < 0 ? '-' : ''}${pad(Math.floor(minutes / 60))}:${pad(minutes % 60)}`
}
/** The minutes of a text such as "02:30" or "-00:05"; none where it is no such text. */
export function minutosDe(horas: string) {
  const [, sign, hours, minutes] = /^(-?)(\d{2,}):([0-5]\d)$/.exec(horas) ?? []
  if (!minutes) return
  return (sign ? -1 : 1) * (Number(hours) * 60 + Number(minutes))
}
/** A balance with its sign, where it has one. */
export const comSinal = (saldo: string) =>
  /[1-9]/.test(saldo) && !saldo.startsWith('-') ? `+${saldo}` : saldo

/** Seconds as a running clock shows them: "100:00:00" after a hundred hours. */
export const relogio = (segundos: number) => `${timePadding(Math.floor(segundos / 60))}:${pad(segundos % 60)}`

/** Credits that are still to be used show as what will be taken off. An amount in days loses its "d". */
export function creditoAConsumir(valor: string) {
  const shown = valor.replaceAll('d', '')
  return valor.includes('-') || ['00:00', '0d', '0'].includes(valor) ? shown : `-${shown}`
}

type Evento = Pick<FrequenciaEventoItemRec, 'Hora' | 'Tipo'>
const secondsOf = (hora: string) => {
  const [hours = 0, minutes = 0, seconds = 0] = hora.split(':').map(Number)
  return hours * 3600 + minutes * 60 + seconds
}
const starts = (tipo?: string) => tipo === 'ENT' || tipo === 'EIN'

/** From each entry to the next break or exit. A stretch that is still open counts up to `agora`; without it, not at all. */
export function segundosTrabalhados(eventos: Evento[], agora?: string) {
  let total = 0
  eventos.forEach(({ Tipo, Hora }, at) => {
    if (!starts(Tipo)) return
    const end = eventos[at + 1]?.Hora ?? agora ?? Hora
    total += Math.max(0, secondsOf(end) - secondsOf(Hora))
  })
  return total
}
/** What was worked in whole minutes, as whoever adds up the times that show would have it. */
export const minutosTrabalhados = (eventos: Evento[]) =>
  segundosTrabalhados(eventos.map(({ Tipo, Hora }) => ({ Tipo, Hora: Hora.slice(0, 5) }))) / 60

const has = (eventos: Evento[], tipo: string) => eventos.some(({ Tipo }) => Tipo === tipo)
/** A break that began and never ended, whatever came after it. */
export const intervaloAberto = (eventos: Evento[]) => has(eventos, 'SIN') && !has(eventos, 'EIN')

/** The hours that a day lacks, or has too many: what one would inform an occurrence of. */
export const horasAInformar = ({ Saldo }: RegistroFrequenciaRec) =>
  Saldo === '00:00' ? '' : Saldo.replace('-', '')
/** Whether there is something to explain of a day: it came out uneven, or it still runs. */
export function cabeOcorrencia(
  { Data, Saldo, HorasPrevistas, Eventos }: RegistroFrequenciaRec,
  UltimoDia: string,
) {
  const runs = Data === UltimoDia && HorasPrevistas !== '00:00' && !has(Eventos, 'SAI')
  return runs || Saldo !== '00:00'
}

/** The types of event that may follow those of the day; a day has one break, and ends with the exit. */
export function proximosEventos(eventos: Evento[]): string[] {
  const last = eventos.at(-1)?.Tipo
  if (!last) return ['ENT']
  if (last === 'ENT') return ['SIN', 'SAI']
  return { SIN: ['EIN'], EIN: ['SAI'] }[last] ?? []
}

/** What can still be added to a day afterwards: what comes next or, once it has its exit, the break that it lacks. */
export function eventosQueFaltam(eventos: Evento[]) {
  if (!has(eventos, 'SAI')) return proximosEventos(eventos)
  if (intervaloAberto(eventos)) return ['EIN']
  return has(eventos, 'SIN') ? [] : ['SIN']
}
