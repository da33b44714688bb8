import { Fault, GONE } from '../../../runtime/faults.ts'
import { showMessage } from '../../../runtime/feedback.ts'
import { call } from '../../../runtime/server.ts'
import { keepRemark } from '../remark.ts'
import { CarregarSolicitacao } from '../requests.ts'
import { savedIn } from '../saved.ts'
import { savedElsewhere } from './unsaved.ts'

const CAME_BACK = 'DEVOLVIDO'
const told = new Set<number>()

/**
 * Nobody sends a request as corrected before they have read why it came back: it may have been sent from another device, or
 * by a call whose answer got lost. The step, which knew it in an earlier state, then shows it as it stands.
 */
export async function mustBeRead(code: number, known: string) {
  if (known === CAME_BACK || told.delete(code)) return
  const outputs = await call(CarregarSolicitacao, { NumeroRequerimento: String(code) })
  if (savedIn(outputs).Estado !== CAME_BACK) return
  told.add(code)
  keepRemark(code, outputs.ObservacaoGestor)
  savedElsewhere.value = { code }
  showMessage(
    'Esta solicitação já foi enviada e voltou para correção. Confira antes de enviar de novo.',
    'Warning',
  )
  throw new Fault('', GONE)
}
