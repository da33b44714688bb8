import { daysAfter } from '../../app/text/days.ts'
import { emDias } from '../../app/text/formats.ts'

/** The last day of a recess, which its first day is a part of; nothing until both are given. */
export const CalculaDataFim = (inicio: string, dias: number) =>
  inicio && dias > 0 ? daysAfter(inicio, dias - 1) : ''

/** "Restam 20 dias": those that are still to be scheduled. */
export const restam = (dias: number) => `${dias === 1 ? 'Resta' : 'Restam'} ${emDias(dias)}`
