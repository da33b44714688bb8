import { UsersRound } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'GerenciamentoEquipe',
    label: 'Gestão da equipe',
    group: 'Minha equipe',
    icon: UsersRound,
    kinds: ['servidor'],
    restricted: true,
    words:
      'gerenciamento chefia subordinados membros quem está férias homologar gráficos programa de gestão teletrabalho validação dispositivos sessões',
    home: 3,
  },
] satisfies Entry[]
