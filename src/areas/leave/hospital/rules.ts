import { inYears } from '../../../app/text/days.ts'
import { typedDate } from '../../../app/text/validation.ts'
import { getValorItem } from '../../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../../records/requests/request.ts'
import { erroDaInternacao, isEntre, type Limites, limitesDaInternacao } from '../days.ts'
import type { LicencaRec } from '../records.ts'

/** What hasn't ended yet may end with the leave. */
export const ultimoDia = (licenca: Pick<LicencaRec, 'DataFim'> | undefined, hoje: string) =>
  licenca && licenca.DataFim > hoje ? licenca.DataFim : hoje
/** When the child was born for whom a leave goes on until then. */
export const limitesDoParto = (ultimo: string): Limites => ({ min: inYears(ultimo, -2), max: ultimo })

/** Whether a request says when the child was born, and from when to when somebody stayed in hospital. */
export function isInternacaoCompleta(metadados: ListaMetadadoRestDTOItemRec[], ultimo: string) {
  const [nascimento = '', inicio = '', fim = ''] = ['DTPARAD', 'QXDTINIINT', 'QXDTFININT'].map(codigo =>
    typedDate(getValorItem(metadados, codigo)),
  )
  const limites = limitesDaInternacao(nascimento, ultimo)
  return (
    isEntre(nascimento, limitesDoParto(ultimo)) &&
    isEntre(inicio, limites) &&
    isEntre(fim, limites) &&
    !erroDaInternacao(nascimento, inicio, fim)
  )
}
