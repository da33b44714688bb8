import { HardHat } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'

export default {
  QXTPSOLADICOCUP: {
    name: 'Adicional ocupacional',
    icon: HardHat,
    text: 'Insalubridade, periculosidade e radiação',
    start: 'AdicionaisOcupacionais',
    resume: 'AdicionaisOcupacionais?CodigoRequerimentoInput=',
    about: 'QXTPADICOCUP',
    data: { QXTPSOLADICOCUP: 'Pedido', QXTPADICOCUP: 'Adicional' },
  },
} satisfies RequestKinds
