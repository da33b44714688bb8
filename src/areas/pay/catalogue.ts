import { ReceiptText } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'ContrachequeLista',
    label: 'Contracheques',
    group: 'Financeiro',
    icon: ReceiptText,
    kinds: ['servidor', 'aposentado', 'pensionista', 'estagiario', 'exServidor'],
    words:
      'comprovante renda salário pagamento dinheiro holerite folha líquido rendimentos descontos décimo terceiro 13º natalina prévia pdf',
    home: 2,
  },
] satisfies Entry[]
