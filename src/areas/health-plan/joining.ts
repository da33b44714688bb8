import { type Row, readRows } from '../../app/filing/rows.ts'
import { inYears } from '../../app/text/days.ts'
import { amountOf } from '../../app/text/masks.ts'
import { typedDate } from '../../app/text/validation.ts'
import { getValorItem } from '../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'
import { dependentes } from './request-rows.ts'

type Metadados = ListaMetadadoRestDTOItemRec[]
export type Dependente = Row<keyof typeof dependentes.columns>

/** A plan that begins later than this is nothing to ask for yet. */
export const ultimoInicio = (hoje: string) => inYears(hoje, 1)

/** Whether a request says which plan it is about: one of the operator's, or the name of one that no regulator lists. */
export function isPlanoCompleto(metadados: Metadados, hoje: string) {
  const valor = (codigo: string) => getValorItem(metadados, codigo)
  const inicio = typedDate(valor('QXDTINIPLASAU'))
  const plano = valor('QXINDINSTNAOANS') === 'SIM' ? valor('PLASACONT').trim() : valor('QXNUMPLASAU')
  return Boolean(valor('OPEPLASAU') && plano && inicio && inicio <= ultimoInicio(hoje))
}

/** What all who are to be in the plan pay a month, the holder first. */
export const mensalidadesDe = (metadados: Metadados) =>
  [
    getValorItem(metadados, 'QXVLMENTIT'),
    ...readRows(metadados, dependentes).map(({ Mensalidade }) => Mensalidade),
  ].map(amountOf)
