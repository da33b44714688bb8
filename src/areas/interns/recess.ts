import { daysAfter } from '../../app/text/days.ts'

/** The last day of a recess, which its first day is a part of; nothing until both are given. */
export const CalculaDataFim = (inicio: string, dias: number) =>
  inicio && dias > 0 ? daysAfter(inicio, dias - 1) : ''
