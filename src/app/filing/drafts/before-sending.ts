import { promiseTimeout } from '@vueuse/core'
import { REFUSED } from '../../../runtime/contract.ts'
import { Fault, GONE } from '../../../runtime/faults.ts'
import { showMessage } from '../../../runtime/feedback.ts'
import { callServer } from '../../../runtime/server.ts'
import { tellOfChange } from '../../page/conflict-check.ts'
import { isDraft, isSent } from '../filed/states.ts'
import { keepRemark, remarkOn } from '../remark.ts'
import { CarregarSolicitacao, CarregarSolicitacoes } from '../requests.ts'
import { type Saved, savedIn } from '../saved.ts'
import { type Given, isSavedHere, saidIn } from './saved-here.ts'
import { savedElsewhere } from './unsaved.ts'

const CAME_BACK = 'DEVOLVIDO'
const told = new Set<number>()

/** A request that is about to be saved or sent. */
export interface Look {
  code: number
  /** Its state, as far as the step knows. */
  known: string
  /** What the person sees of it: what it says, and its documents. */
  shown: () => unknown
  /** Shows it as the server has it by now, with what was typed here. */
  renew: (saved?: Saved) => unknown
  /** It asks the server itself. */
  asksItself?: boolean
  /** Saves it, and gives its code: one that was deleted elsewhere begins anew, and has another. */
  beginAnew: () => Promise<number>
}
const ask = (code: number) => callServer(CarregarSolicitacao, { NumeroRequerimento: String(code) })

export const hasBeenSent = async (code: number) => isSent(savedIn(await ask(code)))

/** Puts what others have saved under what was typed here. */
export async function renew(look: Look) {
  const saved = look.asksItself ? undefined : savedIn(await ask(look.code))
  if (!saved || !isSent(saved)) await look.renew(saved)
}

/**
 * What is sent is what the server has, and another tab or device may have changed that since this step read it: nobody sends
 * what they haven't seen. Nor does anybody send a request as corrected before they have read why it came back: it may have
 * been sent from there, or by a call whose answer got lost. Gives whether it has been sent, and stands.
 */
export async function mustBeRead(look: Look) {
  const { code, known } = look
  const outputs = await ask(code).catch(async fault => {
    if (fault.name !== REFUSED || (await look.beginAnew()) === code) throw fault
    showMessage(
      'Este rascunho foi excluído em outra tela ou dispositivo. O que você preencheu está em um novo: confira os documentos e envie.',
      'Warning',
    )
    throw new Fault('', GONE)
  })
  const saved = savedIn(outputs)
  const { ObservacaoGestor: why } = outputs
  // Not every step knows the request's state, but all show the remark.
  const isRead = told.delete(code) || known === CAME_BACK || (why && remarkOn(code) === why)
  if (saved.Estado === CAME_BACK && !isRead) {
    told.add(code)
    keepRemark(code, why)
    savedElsewhere.value = { code }
    showMessage(
      'Esta solicitação já foi enviada e voltou para correção. Confira antes de enviar de novo.',
      'Warning',
    )
    throw new Fault('', GONE)
  }
  if (isSent(saved)) return saved.Estado !== 'CANCELADO'
  const seen = JSON.stringify(look.shown())
  await look.renew(saved)
  if (JSON.stringify(look.shown()) === seen) return false
  tellOfChange([], 'Confira e envie de novo.')
  throw new Fault('', GONE)
}

/** What was sent so long ago has arrived, or never will. */
const PATIENCE = 6000

/**
 * The code of a new draft that has arrived although its answer got lost: it says the same, and this device has not heard of it.
 * The server would take what is sent again for another one.
 */
export async function findArrived(given: Given) {
  const found = await findSame(given)
  const wait = given.at + PATIENCE - Date.now()
  const isFromHere = given.at > Date.now() - performance.now()
  if (found || isFromHere || wait < 0) return found
  // Who has loaded the page again, or opened the app anew, may be quicker than what was on its way.
  await promiseTimeout(wait)
  return findSame(given)
}
async function findSame({ kind, link, says }: Given) {
  const { ListaRequerimentos } = await callServer(CarregarSolicitacoes)
  const drafts = ListaRequerimentos.filter(
    item => isDraft(item) && item.CodigoTemplateGed === kind && [link, ''].includes(item.VinculoServidor),
  )
  for (const { CodigoRequerimento } of drafts)
    if (!(await isSavedHere(CodigoRequerimento))) {
      const { request } = savedIn(await ask(CodigoRequerimento))
      if (request && saidIn(request.MetadadoRestDTO) === says) return CodigoRequerimento
    }
  return 0
}
