import { HandCoins, LayoutDashboard } from '@lucide/vue'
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
  {
    screen: 'PersonalizarHome',
    label: 'Personalizar a tela inicial',
    group: 'Aplicativo',
    icon: LayoutDashboard,
    kinds: ['servidor', 'aposentado', 'pensionista', 'estagiario', 'exServidor'],
    words: 'atalhos ordem início nome apelido ocultar valor favoritos',
  },
] satisfies Entry[]
