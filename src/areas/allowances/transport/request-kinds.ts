import { Bus } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'
import { ida, volta } from './request-legs.ts'

export default {
  QXAUXTRA: {
    name: 'Auxílio-transporte',
    icon: Bus,
    text: 'As passagens entre a sua casa e o trabalho',
    start: 'SolicitarAuxilio',
    resume: 'AuxilioEndereco?IsMostrarMensagemRascunho=true&CodigoRequerimentoInput=',
    correct: 'AuxilioEndereco?CodigoRequerimentoInput=',
    about: 'QXVALMES',
    data: {
      QXVALMES: 'Valor por mês',
      QXVALDIA: 'Valor por dia',
      QXDIASTRA: 'Dias por mês',
      QXDESTRA: 'Desconto estimado',
      QXENDRES: 'Onde você mora',
      QXENDTRA: 'Onde você trabalha',
      ida,
      volta,
    },
  },
} satisfies RequestKinds
