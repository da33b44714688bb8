import type { Wizard } from '../../../app/filing/wizard.ts'
import {
  LicencaCapacitacaoInicio,
  LicencaCapacitacaoPasso1,
  LicencaCapacitacaoPasso2,
  LicencaCapacitacaoPasso3,
  LicencaCapacitacaoPasso4,
} from './contract.ts'
import kinds from './request-kinds.ts'

export const wizard: Wizard = {
  title: 'Licença para capacitação',
  kinds,
  start: LicencaCapacitacaoInicio,
  steps: [
    [LicencaCapacitacaoPasso1, 'Período'],
    [LicencaCapacitacaoPasso2, 'Cursos e atividades'],
    [LicencaCapacitacaoPasso3, 'Documentos'],
    [LicencaCapacitacaoPasso4, 'Conferir e enviar'],
  ],
}
