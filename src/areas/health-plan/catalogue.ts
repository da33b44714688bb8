import { HeartPulse } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'SaudeSuplementar2',
    label: 'Plano de saúde',
    group: 'Saúde',
    icon: HeartPulse,
    kinds: ['servidor', 'aposentado', 'pensionista'],
    words:
      'convênio ressarcimento operadora mensalidade dependentes reembolso comprovar quitação saúde suplementar ans',
  },
] satisfies Entry[]
