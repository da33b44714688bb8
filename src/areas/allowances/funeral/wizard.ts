import type { Wizard } from '../../../app/filing/wizard.ts'
import * as contract from './contract.ts'
import kinds from './request-kinds.ts'

export const wizard: Wizard = {
  title: 'Auxílio-funeral',
  kinds,
  start: contract.AuxilioFuneral,
  steps: [
    [contract.AuxilioFuneralPasso1, 'Quem faleceu'],
    [contract.AuxilioFuneralPasso2, 'Dados da solicitação'],
    [contract.AuxilioFuneralPasso3, 'Documentos'],
    [contract.AuxilioFuneralPasso4, 'Conferir e enviar'],
  ],
}
