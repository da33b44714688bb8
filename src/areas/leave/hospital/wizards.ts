import { LicencaGestanteAdotantePaternidade as start } from '../birth/contract.ts'
import { type Licenca, licenca } from '../wizard.ts'
import * as contract from './contract.ts'
import kinds from './request-kinds.ts'

export const encerramento: Licenca = {
  ...licenca,
  title: 'Encerrar licença',
  kinds: { QXENCLICGES: kinds.QXENCLICGES },
  start,
  steps: [
    [contract.LicencaGestanteEncerramentoPasso1, 'Internação'],
    [contract.LicencaGestanteEncerramentoPasso2, 'Documento'],
    [contract.LicencaGestanteEncerramentoPasso3, 'Conferir e enviar'],
  ],
}
export const prorrogacao: Licenca = {
  ...licenca,
  title: 'Prorrogar licença',
  kinds: { QXPROLICGES: kinds.QXPROLICGES },
  start,
  steps: [
    [contract.LicencaGestanteProrrogacaoPasso1, 'Internação'],
    [contract.LicencaGestanteProrrogacaoPasso2, 'Documentos'],
    [contract.LicencaGestanteProrrogacaoPasso3, 'Conferir e enviar'],
  ],
}
