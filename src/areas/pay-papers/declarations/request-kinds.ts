import { FileBadge } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'

export default {
  QXDECVIN: {
    name: 'Declaração',
    icon: FileBadge,
    text: 'De vínculo, remuneração e outras',
    start: 'SolicitacaoDeclaracao',
    resume: 'SolicitacaoDeclaracao?Id=',
    about: 'QXDECTIPO',
    data: { QXDECTIPO: 'Declarações', QXDECOBS: 'Observação' },
  },
} satisfies RequestKinds
