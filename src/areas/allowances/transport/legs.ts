import { formatMoney } from '../../../app/text/formats.ts'
import type { PercursoRec } from './records.ts'

/** A ride in a list: its name, and what else there is to say. */
export const tituloDo = ({ Modalidade, NumeroLinha }: PercursoRec) => `${Modalidade} · ${NumeroLinha}`
export const textoDo = ({ Tarifa, Justificativa }: PercursoRec) =>
  [formatMoney(Tarifa), Justificativa].filter(Boolean).join(' · ')
