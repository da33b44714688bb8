import { daysAfter } from '../../app/text/days.ts'
import { formatDate, formatPeriod } from '../../app/text/formats.ts'

/** The last day of a leave; its first one counts. */
export function ultimoDia(DataAtestado: string, DiasAfastamento: number) {
  if (!DataAtestado || !DiasAfastamento) return ''
  return daysAfter(DataAtestado, DiasAfastamento - 1)
}

/** How far back a certificate that is sent on a day can date: a year. What is older is a slip. */
export const primeiraData = (envio: string) =>
  `${Number(envio.slice(0, 4)) - 1}${envio.slice(4)}`.replace('-02-29', '-02-28')

/** From when to when, in words. */
export const periodo = ({ DataAtestado, DataFim }: { DataAtestado: string; DataFim: string }) =>
  formatPeriod(DataAtestado, DataFim)

/** Times travel as numbers whose digits read hhmmss: 93000 is half past nine. */
export const horaDe = (hhmmss: number) =>
  String(hhmmss)
    .padStart(6, '0')
    .replace(/(..)(..)../, '$1:$2')
export const diaEHora = (Data: string, HoraInicio: number) => `${formatDate(Data)} às ${horaDe(HoraInicio)}`

export const hospital = ({ NomeHospital, NumeroQuarto }: { NomeHospital: string; NumeroQuarto: string }) =>
  [NomeHospital, NumeroQuarto && `quarto ${NumeroQuarto}`].filter(Boolean).join(', ')

/** The code of the disease asks for a hospital, and none is told. */
export const semHospital = (row: { CamposHospitalares: boolean; NomeHospital: string }) =>
  row.CamposHospitalares && !row.NomeHospital.trim()
