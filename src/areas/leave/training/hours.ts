import type { Mask } from '../../../kit/mask.ts'

export const MAXIMO_CARGA = 9999
export const HORAS_DA_SEMANA = 168

/** Some keyboards have only a point. */
export const mascaraHoras: Mask = text => text.replace(/\./g, ',').replace(/[^\d,]/g, '')
const asNumber = (horas: string) => Number(horas.replace(',', '.'))

/** What is wrong with so many hours, or nothing. While it is typed, a comma may stand at the end. */
export function erroDaCarga(horas: string, maximo: number) {
  if (!horas) return ''
  if (!/^\d+(,\d{0,2})?$/.test(horas)) return 'Escreva só as horas, como 60 ou 7,5.'
  return asNumber(horas) > maximo ? `Informe até ${maximo} horas.` : ''
}
export const isCarga = (horas: string, maximo: number) => !erroDaCarga(horas, maximo) && asNumber(horas) > 0
