import kinds from '../../../app/dependants/request-kinds.ts'
import type { Wizard } from '../../../app/filing/wizard.ts'
import {
  CadastroDependenteInicio,
  CadastroDependentePasso1,
  CadastroDependentePasso2,
  CadastroDependentePasso3,
  CadastroDependentePasso4,
} from './contract.ts'

export const wizard: Wizard = {
  title: 'Cadastrar dependente',
  kinds,
  start: CadastroDependenteInicio,
  steps: [
    [CadastroDependentePasso1, 'Quem depende de você'],
    [CadastroDependentePasso2, 'Benefícios'],
    [CadastroDependentePasso3, 'Documento'],
    [CadastroDependentePasso4, 'Conferir e enviar'],
  ],
}
