import { ClipboardCheck, Scale, Target } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

const shared = { group: 'Carreira', kinds: ['servidor'] } satisfies Partial<Entry>

export default [
  {
    ...shared,
    screen: 'AvaliacaoDesempenhoInicio',
    label: 'Avaliação de desempenho',
    icon: Target,
    words: 'metas plano de trabalho autoavaliação pares fatores ciclo ciência',
  },
  {
    ...shared,
    screen: 'AvaliacaoDeDesempenho',
    label: 'Resultados e recursos',
    icon: Scale,
    words: 'avaliação de desempenho nota reconsideração contestar recorrer ciclo',
  },
  {
    ...shared,
    screen: 'AvaliacaoDeDesempenhoLiderIndex',
    label: 'Avaliação da equipe',
    group: 'Minha equipe',
    icon: ClipboardCheck,
    restricted: true,
    words: 'desempenho chefia metas subordinados notas reconsideração pares volantes cedidos ciclo',
  },
] satisfies Entry[]
