import type { Wizard } from '../../../app/filing/wizard.ts'
import { LicencaGestanteAdotantePaternidade as start } from '../birth/contract.ts'
import * as contract from './contract.ts'
import kinds from './request-kinds.ts'

export const encerramento: Wizard = {
  title: 'Encerrar licença',
  kinds: { QXENCLICGES: kinds.QXENCLICGES },
  start,
  steps: [
    [contract.LicencaGestanteEncerramentoPasso1, 'Internação'],
    [contract.LicencaGestanteEncerramentoPasso2, 'Documento'],
    [contract.LicencaGestanteEncerramentoPasso3, 'Conferir e enviar'],
  ],
}
export const prorrogacao: Wizard = {
  title: 'Prorrogar licença',
  kinds: { QXPROLICGES: kinds.QXPROLICGES },
  start,
  steps: [
    [contract.LicencaGestanteProrrogacaoPasso1, 'Internação'],
    [contract.LicencaGestanteProrrogacaoPasso2, 'Documentos'],
    [contract.LicencaGestanteProrrogacaoPasso3, 'Conferir e enviar'],
  ],
}
