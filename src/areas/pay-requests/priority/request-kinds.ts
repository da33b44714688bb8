import { ListStart } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'

export default {
  QXPRIOPAGEXANT: {
    name: 'Prioridade de pagamento',
    icon: ListStart,
    text: 'Receba antes o que ficou de anos anteriores',
    start: 'PrioridadePagamentoInicio',
    resume: 'PrioridadePagamentoPasso1?CodigoRequerimento=',
    // Either a report on record or a new one proves it.
    documents: [
      {
        TipoDocumento: 'LAUDOMED',
        NomeDocumento: 'Laudo médico',
        se: valor => Boolean(valor('QXNOVOLAUDO')),
      },
    ],
    data: {
      QXTPRIOPAGEXANT: 'Motivo da prioridade',
      QXLAUDOEXANT: 'Laudo já apresentado',
    },
  },
} satisfies RequestKinds
