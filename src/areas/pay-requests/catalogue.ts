import { Banknote } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'DadosBancariosCheckRascunho',
    label: 'Dados bancários',
    group: 'Financeiro',
    icon: Banknote,
    kinds: ['servidor', 'aposentado', 'pensionista', 'estagiario'],
    words: 'banco agência conta salário trocar receber pagamento diárias',
  },
] satisfies Entry[]
