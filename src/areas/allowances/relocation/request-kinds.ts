import { Truck } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'
import { dependentes, novoEndereco } from './request-rows.ts'

export default {
  AJUCUS: {
    name: 'Ajuda de custo',
    icon: Truck,
    text: 'Para quem muda de cidade a serviço',
    start: 'AjudaCusto',
    resume: 'AjudaCustoPasso1?CodigoRequerimentoInput=',
    prepared: 'AjudaCustoPasso1?IsPreparacao=true&CodigoRequerimentoInput=',
    documents: [
      { TipoDocumento: 'CORES', NomeDocumento: 'Comprovante de residência' },
      { TipoDocumento: 'PTNOM', NomeDocumento: 'Portaria de nomeação ou remoção' },
    ],
    data: {
      OPREMAJUCUS: 'Remuneração',
      OPRECAJ: 'Recebimento',
      TELFON: 'Telefone',
      AJMUNEXT: 'Cidade no exterior',
      novoEndereco,
      dependentes,
    },
  },
} satisfies RequestKinds
