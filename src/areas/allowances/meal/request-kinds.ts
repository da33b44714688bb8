import { UtensilsCrossed } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'

export default {
  QXAUXALI: {
    name: 'Auxílio-alimentação',
    icon: UtensilsCrossed,
    text: 'Comece a receber, ou deixe de receber',
    start: 'AuxilioAlimentacao',
    resume: 'AuxilioAlimentacao?CodigoRequerimentoInput=',
    correct: 'AuxilioAlimentacao?IsCorrecao=true&CodigoRequerimentoInput=',
    prepared: 'AuxilioAlimentacao?Preparacao=true&CodigoRequerimentoInput=',
    about: 'QXTIPALI',
    data: { QXTIPALI: 'Pedido', DTINIALI: 'Receber a partir de', DTFIMALI: 'Último dia' },
  },
} satisfies RequestKinds
