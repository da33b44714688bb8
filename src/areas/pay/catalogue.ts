import { ChartColumn, ReceiptText } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

const kinds: Entry['kinds'] = ['servidor', 'aposentado', 'pensionista', 'estagiario', 'exServidor']

export default [
  {
    screen: 'ContrachequeLista',
    label: 'Contracheques',
    group: 'Financeiro',
    icon: ReceiptText,
    kinds,
    words: 'salário pagamento holerite folha líquido rendimentos descontos décimo terceiro 13º pdf',
    home: 2,
  },
  {
    screen: 'ContrachequeDetalheV2',
    label: 'Contracheque por mês',
    group: 'Financeiro',
    icon: ChartColumn,
    kinds,
    words: 'salário pagamento holerite prévia 13º',
  },
] satisfies Entry[]
