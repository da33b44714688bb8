import { HeartPulse } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'ProvaVidaConsulta',
    label: 'Prova de vida',
    group: 'Aposentadoria e previdência',
    icon: HeartPulse,
    kinds: ['aposentado', 'pensionista'],
    words: 'foto rosto recadastramento anual comprovante benefício suspenso',
    home: 1,
  },
] satisfies Entry[]
