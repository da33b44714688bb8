import { HeartPulse } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

/** One agency has the older form in place of the newer one. */
export default ['SaudeSuplementar2', 'SaudeSuplementar'].map(
  (screen): Entry => ({
    screen,
    label: 'Plano de saúde',
    group: 'Saúde',
    icon: HeartPulse,
    kinds: ['servidor', 'aposentado', 'pensionista'],
    restricted: true,
    words:
      'convênio ressarcimento operadora mensalidade dependentes reembolso comprovar quitação saúde suplementar ans',
  }),
) satisfies Entry[]
