import { daysAfter, endOfMonth } from '../../../app/text/days.ts'
import { atStart, formatMonth } from '../../../app/text/formats.ts'
import type { RegistroFrequenciaRec, SinalizacoItemRec } from '../records.ts'

/** How a day stands in a month's calendar. */
export interface DiaDoMes {
  Data: string
  /** A colour of the kit, which `sinal` tells as well. */
  tom: '' | 'good' | 'bad' | 'info'
  sinal: string
  /** What is read aloud after the date. */
  texto: string
}

export const legenda = [
  { tom: 'bad', sinal: '!', texto: 'Falta algo' },
  { tom: 'good', sinal: '✓', texto: 'Registrado' },
  { tom: 'info', sinal: '–', texto: 'Sem expediente' },
] as const

/** A day of the sheet, as the calendar shows it. */
export function diaDoMes({
  Data,
  Pendencia,
  Eventos,
  Ocorrencias,
  sinalizacoes,
}: RegistroFrequenciaRec): DiaDoMes {
  const [falta, registrado, livre] = legenda
  if (Pendencia) return { ...falta, Data, texto: Pendencia }
  if (Eventos.length || Ocorrencias.length) return { ...registrado, Data }
  if (sinalizacoes.length) return { ...livre, Data, texto: sinalizacoes.map(({ Hint }) => Hint).join('. ') }
  return { Data, tom: '', sinal: '', texto: 'Sem registros' }
}

const motivos: Record<string, string> = {
  FER: 'Férias',
  REC: 'Recesso',
  AFA: 'Afastamento',
  FRD: 'Feriado',
  AUT: 'Autorizado',
  SOL: 'Em análise',
  IND: 'Não autorizado',
}
/** Why nobody works on a day, or what became of a request to do so, in a word where it stands beside each day of a month. */
export const motivoCurto = ({ Tipo, Hint }: SinalizacoItemRec) => motivos[Tipo] ?? Hint

/** The weeks of a month ("2027-03") from Sunday to Saturday; other months' days are left out. */
export function semanasDe(competencia: string) {
  const first = `${competencia}-01`
  const days = Array.from({ length: Number(endOfMonth(first).slice(8)) }, (_, at) => daysAfter(first, at))
  const all = [...Array<string>(new Date(first).getUTCDay()).fill(''), ...days]
  return Array.from({ length: Math.ceil(all.length / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_, at) => all[week * 7 + at] ?? ''),
  )
}

const named = (data: string, how: Intl.DateTimeFormatOptions) =>
  new Date(`${data}T12:00`).toLocaleDateString('pt-BR', how).replace(/\b1 de/, '1º de')
/** "Março de 2027" */
export const nomeDoMes = (competencia: string) => competencia && atStart(formatMonth(competencia))
/** "Quarta-feira, 10 de março" */
export const nomeDoDia = (data: string) =>
  atStart(named(data, { weekday: 'long', day: 'numeric', month: 'long' }))
/** "Quarta, 10" */
export const diaCurto = (data: string) =>
  atStart(`${named(data, { weekday: 'long' }).replace('-feira', '')}, ${Number(data.slice(8))}`)
/** "Terça-feira, 7 de setembro de 2027" */
export const nomeDoDiaComAno = (data: string) => `${nomeDoDia(data)} de ${data.slice(0, 4)}`
