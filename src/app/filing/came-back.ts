import { Fault, GONE } from '../../runtime/faults.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { call } from '../../runtime/server.ts'
import { keepRemark } from './remark.ts'
import { CarregarSolicitacao } from './requests.ts'
import { savedIn } from './saved.ts'

/**
 * A request may have been sent, and have come back, since a step read it: from another device, or by a call whose answer got
 * lost. Nobody sends it as corrected before they have read why.
 */
export async function lookAgain(code: number, becomes: (Estado: string) => unknown) {
  const outputs = await call(CarregarSolicitacao, { NumeroRequerimento: String(code) })
  const { Estado } = savedIn(outputs)
  if (Estado !== 'DEVOLVIDO') return
  becomes(Estado)
  keepRemark(code, outputs.ObservacaoGestor)
  showMessage(
    'Esta solicitação já foi enviada e voltou para correção. Confira antes de enviar de novo.',
    'Warning',
  )
  throw new Fault('', GONE)
}
