import { HandCoins } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'AdiantamentoRS',
    label: 'Adiantamento emergencial',
    group: 'Financeiro',
    icon: HandCoins,
    kinds: ['servidor', 'aposentado', 'pensionista'],
    restricted: true,
    words: 'calamidade enchente ajuda salário antecipação',
    home: 5,
  },
] satisfies Entry[]
