import type { Wizard } from '../../../app/filing/wizard.ts'
import {
  ComprovacaoDeMatriculaP1,
  ComprovacaoDeMatriculaP2,
  ComprovacaoDeMatriculaP3,
  ComprovacaoDeMatriculaP4,
} from './contract.ts'
import kinds from './request-kinds.ts'

export const wizard: Wizard = {
  title: 'Comprovar matrícula escolar',
  kinds,
  steps: [
    [ComprovacaoDeMatriculaP1, 'Para que é'],
    [ComprovacaoDeMatriculaP2, 'Quem estuda'],
    [ComprovacaoDeMatriculaP3, 'Declaração'],
    [ComprovacaoDeMatriculaP4, 'Conferir e enviar'],
  ],
}
