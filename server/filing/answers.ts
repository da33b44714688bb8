import * as actions from '../../src/app/filing/contract.ts'
import { GetRequerimentoPesquisarDetalheResponseRec } from '../../src/records/requests/filed.ts'
import {
  PostGravaRequerimentoRequestRec,
  RequerimentoPreparacaoRec,
} from '../../src/records/requests/request.ts'
import { subjectOf } from '../../src/runtime/contract.ts'
import type { Person } from '../people/people.ts'
import './samples.ts'
import { answer, answerAction, refuse } from '../runtime/answer.ts'
import { exported } from '../runtime/declared.ts'
import { contentOf, findDocument, reusable, storeFile } from './documents.ts'
import { pictureToPdf } from './pdf.ts'
import {
  asAttachments,
  asDetail,
  asDraft,
  codeInHand,
  deleteRequest,
  fileRequest,
  findOpen,
  findRequest,
  giveUp,
  isDeleted,
  mustBeCommon,
  saveRequest,
  takes,
  updateRequest,
} from './store.ts'

// What every wizard and every list of requests calls, at whatever screen it stands.

answerAction(actions.GravarRequerimento, ({ Request, CodigosMantidos }, { person, link }) => ({
  CodigoRequerimento: saveRequest(person, link, Request, CodigosMantidos).id,
}))

answerAction(actions.EnviarRequerimento, ({ Request, CodigosMantidos }, { person, link }) => ({
  CodigoRequerimento: fileRequest(person, saveRequest(person, link, Request, CodigosMantidos)).id,
}))

/** Brings a request in whatever form the load has; one that can't be changed any more tells its state alone. */
const answerLoad = (load: NonNullable<actions.OwnLoad['ownLoad']>) =>
  answer(load, (inputs, caller) => {
    const { person } = caller
    const code = Number(inputs[subjectOf(Object.keys(inputs)) ?? '']) || codeInHand(load, caller)
    const { state, link } = findRequest(person, code)
    const request = findOpen(person, code)
    const { RequerimentoRascunho: PostGravaRequerimento, AnexosRascunho } = asDraft(request)
    const forms = new Map<unknown, unknown>([
      [PostGravaRequerimentoRequestRec.form, PostGravaRequerimento],
      [RequerimentoPreparacaoRec.form, { Preparacao: state === 'EM_PREPARACAO', PostGravaRequerimento }],
      [GetRequerimentoPesquisarDetalheResponseRec.form, asDetail(request)],
    ])
    const fields = Object.entries(load.outputs.fields).filter(([, { form }]) => forms.has(form))
    const outputs = Object.fromEntries(fields.map(([name, { form }]) => [name, forms.get(form)]))
    return { ...outputs, AnexosRascunho, Estado: state, VinculoServidor: link }
  })
for (const contract of await exported<Record<string, actions.OwnLoad>>('src/areas/**/*contract.ts'))
  for (const { ownLoad } of Object.values(contract)) if (ownLoad) answerLoad(ownLoad)

answerAction(actions.ExcluirRascunho, ({ Request }, { person }) => {
  // It is gone, as it should be.
  if (isDeleted(Request.CodigoRascunho)) return {}
  const request = findRequest(person, Request.CodigoRascunho)
  mustBeCommon(request.kind)
  if (request.state !== 'RASCUNHO') refuse('Só um rascunho pode ser excluído.')
  deleteRequest(request)
  return {}
})

answerAction(actions.RejeitarRequerimento, ({ Request }, { person }) => {
  const request = findRequest(person, Request.CodigoRequerimento)
  const reasons = Request.MetadadoRestDTO.filter(
    item => !request.metadata.some(({ Codigo }) => Codigo === item.Codigo),
  )
  giveUp(request, { metadata: [...request.metadata, ...reasons] })
  return {}
})

/** The request, if documents of this type may still come and go. */
function openFor(person: Person, code: string | number, type: string) {
  const request = findRequest(person, code)
  if (!takes(request, type)) refuse('Esta solicitação já foi enviada e não pode mais ser alterada.')
  return request
}

/** Answers for the places of documents, which a flow may have at addresses of its own. */
export const answerStoredDocuments = (operation: typeof actions.BuscaDocumentosGed) =>
  answer(operation, ({ TiposDocumento }, { person }) => ({
    IsSucesso: true,
    Response: reusable(person, TiposDocumento),
  }))
answerStoredDocuments(actions.BuscaDocumentosGed)

answer(
  actions.AnexarDocumento,
  async ({ CodigoRequerimento, TipoDocumento, Anexo, CodigoDocumento }, { person }) => {
    openFor(person, CodigoRequerimento, TipoDocumento)
    const document = CodigoDocumento
      ? findDocument(person, CodigoDocumento)
      : await storeFile(person, TipoDocumento, Anexo.filename, Anexo.Arquivo)
    // Read again: another file may have arrived while this one was being converted.
    const request = openFor(person, CodigoRequerimento, TipoDocumento)
    const known = request.attachments.some(attachment => attachment.document === document.id)
    const attachments = known
      ? request.attachments
      : [...request.attachments, { type: TipoDocumento, document: document.id }]
    return {
      CodigoDocumentoInserido: String(document.id),
      AnexosRequerimento: asAttachments(updateRequest(request, { attachments })),
      AnexoJaAssociado: known,
    }
  },
)

answerAction(actions.ExcluirAnexo, ({ Request: { CodigoRequerimento, CodigoAnexo } }, { person }) => {
  const isMeant = ({ document }: { document: number }) => String(document) === CodigoAnexo
  const { type = '', by } = findRequest(person, CodigoRequerimento).attachments.find(isMeant) ?? {}
  const request = openFor(person, CodigoRequerimento, type)
  if (by) refuse('Este documento é do órgão e fica na solicitação.')
  updateRequest(request, { attachments: request.attachments.filter(each => !isMeant(each)) })
  return {}
})

answer(actions.GetDocumento, async ({ CodigoDocumento }, { person }) => {
  const document = findDocument(person, CodigoDocumento)
  return { Nome: document.name, Arquivo: await contentOf(document) }
})

answer(actions.ConvertImagetoPDF, async ({ Imagem }) => ({
  Pdf: Buffer.from(await pictureToPdf(Buffer.from(Imagem, 'base64'))).toString('base64'),
}))
