import { DoorOpen } from '@lucide/vue'
import type { RequestKinds } from '../../app/filing/kinds.ts'

export default {
  QXDESLEST: {
    name: 'Desligamento do estágio',
    icon: DoorOpen,
    text: 'Para encerrar o estágio antes do fim',
    start: 'SolicitarDesligamento',
    resume: 'SolicitarDesligamento?CodigoRequerimento=',
    documents: [
      { TipoDocumento: 'QXDOCDESL', NomeDocumento: 'Documento do desligamento', ate: 10, opcional: true },
    ],
    data: { QXMOTDESL: 'Motivo', QXDATDESL: 'Último dia', QXJUSDESL: 'Justificativa' },
  },
} satisfies RequestKinds
