import { HandCoins } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'

export default {
  QXRENDAEXTRA: {
    name: 'Renda extra',
    icon: HandCoins,
    text: 'Informe o que recebeu além do salário',
    start: 'RendaExtraBelmar',
    variant: 'RendaExtraBelmar1Anexo',
    resume: 'RendaExtraBelmar?CodigoRequerimentoInput=',
    documents: [{ TipoDocumento: 'COMPRENDAEXT', NomeDocumento: 'Comprovante da renda' }],
    about: 'mesref',
    data: { mesref: 'Mês', anoref: 'Ano' },
  },
} satisfies RequestKinds
