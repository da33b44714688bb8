import { CalendarCheck2, CalendarPlus } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'

const start = 'LicencaGestanteAdotantePaternidade'
const declaracao = { TipoDocumento: 'QXDECINT', NomeDocumento: 'Declaração de internação' }
const data = {
  QXCODREQLIC: 'Licença nº',
  DTPARAD: 'Nascimento',
  QXDTINIINT: 'Primeiro dia no hospital',
  QXDTFININT: 'Último dia no hospital',
  QXQTDIAINTPAR: 'Dias desde o nascimento',
}

export default {
  QXENCLICGES: {
    name: 'Encerramento de licença-maternidade',
    icon: CalendarCheck2,
    start,
    resume: 'LicencaGestanteEncerramentoPasso1?de=',
    unlisted: true,
    documents: [declaracao],
    data,
  },
  QXPROLICGES: {
    name: 'Prorrogação de licença-maternidade',
    icon: CalendarPlus,
    start,
    resume: 'LicencaGestanteProrrogacaoPasso1?de=',
    unlisted: true,
    documents: [declaracao, { TipoDocumento: 'CENAS', NomeDocumento: 'Certidão de nascimento' }],
    data,
  },
} satisfies RequestKinds
