import type { DraftWizard } from '../../../app/filing/draft-step.ts'
import type { Screen } from '../../../runtime/contract.ts'
import { type FluxoRessarcimento, GravarRessarcimento } from '../flow.ts'
import { MoradiaRessarcimentoSolicitarRascunhoRestRec } from '../records.ts'
import kinds from '../request-kinds.ts'
import { ressarcimentoEmMetadados } from '../request-metadata.ts'

export type WizardRessarcimento = DraftWizard<typeof MoradiaRessarcimentoSolicitarRascunhoRestRec.fields>

/** The reimbursement's wizard in one of the two flows. */
export const wizardDe = (
  telas: FluxoRessarcimento,
  codigo: 'RCM' | 'RCMEX',
  start: Screen,
): WizardRessarcimento => ({
  title: 'Pedir ressarcimento',
  codigo,
  tipo: kinds[codigo],
  start,
  record: MoradiaRessarcimentoSolicitarRascunhoRestRec,
  metadados: ressarcimentoEmMetadados,
  save: GravarRessarcimento,
  send: telas.Solicitar,
  storedDocuments: telas.BuscaDocumentosGed,
  steps: [
    [telas.P1, 'Período e valor', telas.GetDadosP1, 'RESSARCIMENTO'],
    [telas.P2, 'Comprovantes', telas.GetDadosP2],
    [telas.P3, 'Conferir e enviar', telas.GetDadosP3],
  ],
})
