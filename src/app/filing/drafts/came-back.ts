import { Fault, GONE } from '../../../runtime/faults.ts'
import { showMessage } from '../../../runtime/feedback.ts'
import { call } from '../../../runtime/server.ts'
import { tellOfChange } from '../../page/stands-on.ts'
import { isSent } from '../filed/states.ts'
import { keepRemark } from '../remark.ts'
import { CarregarSolicitacao } from '../requests.ts'
import { type Saved, savedIn } from '../saved.ts'
import { savedElsewhere } from './unsaved.ts'

const CAME_BACK = 'DEVOLVIDO'
const told = new Set<number>()

/** A request that is about to be sent. */
export interface Look {
  code: number
  /** Its state, as far as the step knows. */
  known: string
  /** What the person sees of it: what it says, and its documents. */
  shown: () => unknown
  /** Shows it as the server has it by now, with what was typed here. */
  renew: (saved: Saved) => unknown
}

/**
 * Another tab or device may have changed the request since this step read it, and what is sent is what the server has: nobody
 * sends what they haven't seen. Nor does anybody send one as corrected before they have read why it came back: it may have
 * been sent from there, or by a call whose answer got lost.
 */
export async function mustBeRead({ code, known, shown, renew }: Look) {
  const outputs = await call(CarregarSolicitacao, { NumeroRequerimento: String(code) })
  const saved = savedIn(outputs)
  const isTold = told.delete(code)
  if (saved.Estado === CAME_BACK && known !== CAME_BACK && !isTold) {
    told.add(code)
    keepRemark(code, outputs.ObservacaoGestor)
    savedElsewhere.value = { code }
    showMessage(
      'Esta solicitação já foi enviada e voltou para correção. Confira antes de enviar de novo.',
      'Warning',
    )
    throw new Fault('', GONE)
  }
  // What has been sent already is told by whoever is asked to send it again.
  if (isSent(saved)) return
  const seen = JSON.stringify(shown())
  await renew(saved)
  if (JSON.stringify(shown()) === seen) return
  tellOfChange([], 'Confira e envie de novo.')
  throw new Fault('', GONE)
}
