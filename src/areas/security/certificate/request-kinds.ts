import { BadgeCheck } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'

export default {
  CDIGT: {
    name: 'Certificado digital',
    icon: BadgeCheck,
    text: 'Assine documentos pela internet',
    start: 'CertificadoDigital',
    resume: 'CertificadoDigitalPasso1?CodigoRequerimentoInput=',
    data: {
      NOMECHEFIA: 'Chefia imediata',
      EMAILCHEFIA: 'E-mail da chefia',
      TIPOCERTDIG: 'Tipo de certificado',
    },
  },
} satisfies RequestKinds
