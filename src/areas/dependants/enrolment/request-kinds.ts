import { School } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'
import { rows } from '../../../app/filing/rows.ts'

/** The dependants whose enrolment a request proves, each with two documents. */
export const beneficiarios = rows('Dependente', {
  Cpf: ['QXCPFDEP'],
  Nome: ['QXNOMDEP', 'Nome'],
  CodigoAnexoCOMADEE: ['QXANECOMADEE', 'Comprovante de matrícula', 'document'],
  CodigoAnexoCODEEC: ['QXANECODEEC', 'Comprovante de dependência econômica', 'document'],
})
export const MAXIMO_FINALIDADE = 80

export default {
  QXCOMMAT: {
    name: 'Comprovação de matrícula escolar',
    icon: School,
    text: 'De filhos e outros dependentes que estudam',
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
