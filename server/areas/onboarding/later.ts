import { readRows, writeRows } from '../../../src/app/filing/rows.ts'
import * as contract from '../../../src/areas/onboarding/contract.ts'
import { errosDaConta } from '../../../src/areas/onboarding/fields.ts'
import { conta } from '../../../src/areas/onboarding/records.ts'
import { dispatch, dueSoon, mustBeShort, type Request, updateRequest } from '../../filing/store.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { ACCOUNT_PROOF, findOnboarding, has, isSigned, SIGNED } from './requests.ts'
import { type Sent, shown } from './shown.ts'

// What the agency asks for once the request is filed: the account, and the documents that are still to come.

answer(contract.CarregarDadosBancarios, ({ CodigoRequerimento }, { person }) =>
  shown(
    person,
    CodigoRequerimento,
    request => request.state === 'DEFERIDO' && has(request, 'QXDECABECTA', 'GST'),
  ),
)
answer(contract.CarregarDocumentacaoPendente, ({ CodigoRequerimento }, { person }) =>
  shown(person, CodigoRequerimento, ({ state }) => state === 'DEFERIDO_PARCIALMENTE'),
)

/** Until somebody pays by it, whoever has mistyped an account corrects it: they may not even have heard that it arrived. */
const isAsked = (request: Request) => has(request, 'QXDECABECTA', 'GST')

/** Takes the account out of what the app sends; nothing else of a closed request changes. */
function withAccount(request: Request, { Request: { requerimentoGravarRestDTO: sent } }: Sent) {
  const [wrong] = Object.values(errosDaConta(things => readRows(sent.MetadadoRestDTO, things))).filter(
    Boolean,
  )
  if (wrong) refuse(`Conta bancária: ${wrong}`)
  if (!has(request, ACCOUNT_PROOF)) refuse('Anexe o comprovante da conta.')
  const metadata = writeRows(request.metadata, conta, readRows(sent.MetadadoRestDTO, conta))
  mustBeShort(metadata)
  return metadata
}

answer(contract.VrdaEnvioDadosBancarios.uses(contract.GravarRequerimentoVRDA), (inputs, { person }) => {
  const request = findOnboarding(person, inputs.Request.requerimentoGravarRestDTO.CodigoRequerimento)
  if (isSigned(request)) refuse('O órgão já recebeu a sua conta, e o termo está assinado.')
  if (request.state !== 'DEFERIDO' || !isAsked(request)) refuse('O órgão não pediu a sua conta.')
  updateRequest(request, {
    metadata: withAccount(request, inputs),
    dispatches: [...request.dispatches, dispatch('Dados bancários recebidos.', 'Recebimento')],
  })
  return {}
})

answer(contract.VrdaEnvioDocumentacaoPendente.uses(contract.GravarRequerimentoVRDA), (inputs, { person }) => {
  const request = findOnboarding(person, inputs.Request.requerimentoGravarRestDTO.CodigoRequerimento)
  const corrects = request.state === 'EM_ANALISE' && has(request, SIGNED) && isAsked(request)
  if (!corrects && request.state !== 'DEFERIDO_PARCIALMENTE')
    refuse('Esta solicitação não tem documentos pendentes.')
  if (!has(request, SIGNED)) refuse('Anexe o termo de posse assinado.')
  updateRequest(request, {
    ...(isAsked(request) && { metadata: withAccount(request, inputs) }),
    state: 'EM_ANALISE',
    due: dueSoon(),
    outcome: 'DEFERIDO',
    dispatches: [...request.dispatches, dispatch('Documentos pendentes recebidos.', 'Recebimento')],
  })
  return {}
})
