import { History } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'VrdaLogPessoa',
    label: 'Registro dos ingressos',
    group: 'Ingresso',
    icon: History,
    restricted: true,
    words: 'suporte candidatos alterações histórico',
  },
] satisfies Entry[]
