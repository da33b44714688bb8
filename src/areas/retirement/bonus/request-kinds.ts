import { FileClock, Hourglass } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'

export default {
  QXABONOPERM: {
    name: 'Abono de permanência',
    icon: Hourglass,
    text: 'Para quem já pode se aposentar e continua a trabalhar',
    start: 'AbonoPermanencia',
    resume: 'AbonoPermanencia?CodigoRequerimentoInput=',
    data: { QXAUTUSOLICPREMN: 'Contagem da licença-prêmio' },
  },
  QXAVERBTEMPO: {
    name: 'Averbação de tempo de contribuição',
    icon: FileClock,
    start: 'AverbacaoTempoContribuicao',
    resume: 'AverbacaoTempoContribuicao?CodigoRequerimentoInput=',
    documents: [{ TipoDocumento: 'CERTTEMPO', NomeDocumento: 'Certidão de tempo de contribuição' }],
    about: 'QXORGAOEXPED',
    data: { QXORGAOEXPED: 'Órgão emissor' },
    unlisted: true,
  },
} satisfies RequestKinds
