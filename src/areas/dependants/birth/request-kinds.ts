import { Baby } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'
import { criancas } from './children.ts'

export default {
  QXAUXNATPAI: {
    name: 'Auxílio-natalidade para o pai',
    icon: Baby,
    text: 'Para o servidor que é pai da criança',
    start: 'AuxilioNatalidadePaiP0',
    resume: 'AuxilioNatalidadePaiP1?CodigoRequerimentoInput=',
    documents: [{ TipoDocumento: 'CENAS', NomeDocumento: 'Certidão da criança' }],
    about: 'QXNOMMAE',
    data: { QXNOMMAE: 'Mãe', QXCPFMAE: 'CPF da mãe', criancas },
  },
} satisfies RequestKinds
