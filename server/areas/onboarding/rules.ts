/*
 * Registers what sets onboarding requests apart in the general filing process: what blocks
 * sending, what a grant attaches and what may still come in afterwards. The conditions themselves
 * live in the request helpers.
 */
import { said } from '../../filing/said.ts'
import { INGRESSO, rulesFor, updateRequest } from '../../filing/store.ts'
import { refuse } from '../../runtime/answer.ts'
import { noteChange } from './log.ts'
import {
  ACCOUNT_LATER,
  ACCOUNT_PROOF,
  accountPaper,
  awaitsAccount,
  awaitsSignature,
  has,
  isSigned,
  lacksOf,
  SIGNED,
  term,
} from './requests.ts'

rulesFor([INGRESSO], {
  apart: 'Uma solicitação de ingresso só muda nas suas próprias telas. Abra-a no início.',
  changed: noteChange,
  filed(request, person) {
    // Names only the first thing missing, so the candidate learns of the others one at a time.
    const [first] = lacksOf(request, person)
    if (first) refuse(`Falta preencher: ${first.secao.titulo}.`)
  },
  inPart: () => 'falta enviar o termo de posse assinado',
  next: request =>
    said(request, ACCOUNT_LATER)
      ? 'Falta informar a conta em que você vai receber e assinar o termo de posse.'
      : 'Falta assinar o termo de posse.',
  awaits: request =>
    request.state === 'DEFERIDO_PARCIALMENTE' ||
    (request.state === 'DEFERIDO' && (awaitsAccount(request) || awaitsSignature(request))),
  granted(request) {
    // Adds only what is not attached yet, so a request that already has both papers is left
    // untouched. The modification date is handed back as it was.
    const papers = [
      !has(request, 'TEPOS') && term(request.cpf),
      said(request, ACCOUNT_LATER) && !has(request, 'QXDECABECTA') && accountPaper(request.cpf),
    ].filter(paper => typeof paper === 'object')
    const { attachments, modified } = request
    if (papers.length) updateRequest(request, { attachments: [...attachments, ...papers], modified })
  },
  later(request) {
    // A partial grant still takes the signed term by upload; a full one takes only the account
    // proof, and nothing once signed.
    if (request.state === 'DEFERIDO_PARCIALMENTE') return [SIGNED, ACCOUNT_PROOF]
    return request.state === 'DEFERIDO' && has(request, 'QXDECABECTA', 'GST') && !isSigned(request)
      ? [ACCOUNT_PROOF]
      : []
  },
})
