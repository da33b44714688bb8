import { typedDate } from '../../../app/text/validation.ts'
import { getValorItem } from '../../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../../records/requests/request.ts'
import { erroDaInternacao } from '../days.ts'

/** Whether a request says when the child was born, and from when to when somebody stayed in hospital. */
export function isInternacaoCompleta(metadados: ListaMetadadoRestDTOItemRec[]) {
  const [nascimento = '', inicio = '', fim = ''] = ['DTPARAD', 'QXDTINIINT', 'QXDTFININT'].map(codigo =>
    typedDate(getValorItem(metadados, codigo)),
  )
  return Boolean(nascimento && inicio && fim) && !erroDaInternacao(nascimento, inicio, fim)
}
