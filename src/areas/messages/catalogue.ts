import { Mail } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'Mensagens',
    label: 'Mensagens',
    group: 'Solicitações e mensagens',
    icon: Mail,
    words: 'pesquisa caixa de entrada avisos comunicados recados enquete questionário',
  },
] satisfies Entry[]
