import { School } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'
import { beneficiarios } from './students.ts'

export default {
  QXCOMMAT: {
    name: 'Comprovação de matrícula',
    icon: School,
    text: 'Mostre que seus dependentes estudam',
    start: 'ComprovacaoDeMatriculaP1',
    resume: 'ComprovacaoDeMatriculaP1?CodigoRequerimentoInput=',
    documents: [
      { TipoDocumento: 'COMADEE', NomeDocumento: 'Comprovante de matrícula' },
      { TipoDocumento: 'CODEEC', NomeDocumento: 'Comprovante de dependência econômica' },
    ],
    about: 'DSFIN',
    data: { DSFIN: 'Finalidade', beneficiarios },
  },
} satisfies RequestKinds
