import { Undo2 } from '@lucide/vue'
import type { RequestKinds } from '../../../src/app/filing/kinds.ts'

export default {
  EXDEVOL: {
    name: 'Devolução de diárias',
    icon: Undo2,
    start: 'DevolucaoDiarias',
    resume: 'DevolucaoDiarias?CodigoRequerimentoInput=',
    data: { EXVALOR: 'Valor' },
  },
} satisfies RequestKinds
