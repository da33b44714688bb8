import { ClipboardPlus, HeartPulse, Sprout } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'MinhaSaude',
    label: 'Minha saúde',
    group: 'Saúde',
    icon: HeartPulse,
    kinds: ['servidor'],
    words: 'ocupacional bem-estar atestado perícia exame',
  },
  {
    screen: 'ExamePeriodico',
    label: 'Exame periódico',
    group: 'Saúde',
    icon: ClipboardPlus,
    kinds: ['servidor'],
    words: 'convocação guias ASO anamnese questionário saúde ocupacional',
  },
  {
    screen: 'PromocaoSaudeT2',
    label: 'Programas de saúde',
    group: 'Saúde',
    icon: Sprout,
    kinds: ['servidor'],
    words: 'promoção inscrição ioga caminhada alimentação fumar bem-estar',
  },
] satisfies Entry[]
