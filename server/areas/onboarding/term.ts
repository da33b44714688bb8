import * as contract from '../../../src/areas/onboarding/contract.ts'
import { setValorItem } from '../../../src/records/requests/metadata.ts'
import { addDocument, contentOf, findDocument, storeFile } from '../../filing/documents.ts'
import { said } from '../../filing/said.ts'
import { dispatch, dueSoon, INGRESSO, type Request, requestsOf, updateRequest } from '../../filing/store.ts'
import { escaped, writeTo } from '../../people/inbox.ts'
import type { Person } from '../../people/people.ts'
import { answer, refuse, whenDue } from '../../runtime/answer.ts'
import { isoDateTime, now } from '../../runtime/clock.ts'
import { together } from '../../runtime/store.ts'
import { note } from './log.ts'
import {
  awaitsAccount,
  awaitsSignature,
  findOnboarding,
  isSigned,
  SIGNED,
  TERM_DUE,
  term,
} from './requests.ts'
import { shown } from './shown.ts'
import { hasSigned, signingAddress } from './stand-ins.ts'

// The term: it is signed at an outside service, or returned to whoever wrote it.

/** What shows the error in a term that was returned. */
const TERM_ERROR = 'QXERROTERMO'

function signTerm(request: Request, person: Person) {
  const { id } = addDocument(request.cpf, SIGNED, 'Termo de posse assinado.pdf')
  const signed = updateRequest(request, {
    attachments: [...request.attachments, { type: SIGNED, document: id }],
    dispatches: [
      ...request.dispatches,
      dispatch('Termo de posse assinado.', 'Assinatura', undefined, person.name),
    ],
  })
  note(signed, 'Assinatura', 'Assinou o termo de posse')
  return signed
}

answer(contract.CarregarTermo, async ({ CodigoRequerimento, code, state }, { person }) => {
  let request = findOnboarding(person, CodigoRequerimento)
  if (code && awaitsSignature(request)) {
    if (!hasSigned(person, request.id, state, code))
      refuse('Não foi possível confirmar a assinatura. Assine de novo.')
    request = signTerm(request, person)
  }
  const paper = request.attachments
    .filter(({ type }) => type === (isSigned(request) ? SIGNED : 'TEPOS'))
    .at(-1)
  return {
    ...shown(
      person,
      CodigoRequerimento,
      () => request.state === 'DEFERIDO' && (isSigned(request) || !awaitsAccount(request)),
    ),
    BinaryTEPOS: paper ? await contentOf(findDocument(person, paper.document)) : '',
    ContentDispositionTEPOS: paper ? 'attachment; filename=Termo de posse.html' : '',
    SituacaoTermo: isSigned(request)
      ? 'assinado'
      : awaitsSignature(request)
        ? 'assinar'
        : said(request, TERM_DUE)
          ? 'devolvido'
          : '',
  }
})

answer(contract.GetUrlAssinatura, ({ CodigoRequerimento }, { person }) => {
  const request = findOnboarding(person, CodigoRequerimento)
  if (!awaitsSignature(request)) refuse('Não há termo para assinar.')
  return { Url: signingAddress(person, request.id) }
})

answer(contract.DevolverTermo, async ({ CodigoRequerimento, Justificativa, Anexo }, { person }) => {
  const reason = Justificativa.trim().slice(0, 1000) || refuse('Conte o que está errado no termo.')
  const file = Anexo.FileContent && (await storeFile(person, TERM_ERROR, Anexo.FileName, Anexo.FileContent))
  const request = findOnboarding(person, CodigoRequerimento)
  if (said(request, TERM_DUE)) refuse('Você já devolveu este termo. O órgão vai corrigi-lo.')
  if (!awaitsSignature(request)) refuse('Não há termo para devolver.')
  updateRequest(request, {
    attachments: [
      ...request.attachments.filter(({ type }) => type !== 'TEPOS'),
      ...(file ? [{ type: TERM_ERROR, document: file.id }] : []),
    ],
    metadata: setValorItem(request.metadata, TERM_DUE, dueSoon()),
    dispatches: [
      ...request.dispatches,
      dispatch(
        `Termo devolvido para correção: ${escaped(reason)}`,
        'Devolução do termo',
        undefined,
        person.name,
      ),
    ],
  })
  return {}
})

/** The managing unit corrects the term that came back. */
function bringTerm(person: Person) {
  for (const request of requestsOf(person)) {
    const due = request.kind === INGRESSO && said(request, TERM_DUE)
    if (!due || due > isoDateTime(now()) || request.state !== 'DEFERIDO') continue
    together(() => {
      updateRequest(request, {
        attachments: [...request.attachments, term(request.cpf)],
        metadata: setValorItem(request.metadata, TERM_DUE, ''),
        dispatches: [...request.dispatches, dispatch('O termo foi corrigido.', 'Emissão do termo', due)],
      })
      writeTo(person, {
        subject: 'Seu termo de posse foi corrigido',
        text: 'O órgão corrigiu o termo. Abra o seu ingresso no início do aplicativo, confira e assine.',
        sent: due,
      })
    })
  }
}
whenDue(bringTerm)
