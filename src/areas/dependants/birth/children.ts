import { readRows } from '../../../app/filing/rows.ts'
import { inYears } from '../../../app/text/days.ts'
import { typedDate } from '../../../app/text/validation.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../../records/requests/request.ts'
import { criancas } from './request-kinds.ts'

/** What a certificate says of a child, and how its date is called. */
export const registros = { Nascimento: 'Data do nascimento', Natimorto: 'Data do parto' }

export const MAXIMO_CRIANCAS = 5

/** Nothing is paid any more for a birth of five years ago. */
export const primeiroDia = (hoje: string) => hoje && inYears(hoje, -5)

/** Whether a child's certificate can be attached: what it says is known by then. */
export const isPronta = ({ Registro, Data }: { Registro: string; Data: string }, hoje: string) =>
  Registro in registros && Data !== '' && primeiroDia(hoje) <= Data && Data <= hoje

export function isPedidoCompleto(metadados: ListaMetadadoRestDTOItemRec[], hoje: string) {
  const pedidas = readRows(metadados, criancas)
  return (
    pedidas.length > 0 &&
    pedidas.length <= MAXIMO_CRIANCAS &&
    pedidas.every(({ Registro, Data }) => isPronta({ Registro, Data: typedDate(Data) }, hoje))
  )
}
