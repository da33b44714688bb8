import { BriefcaseMedical, Stethoscope } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'AtestadosMenu',
    label: 'Atestados médicos',
    group: 'Saúde',
    icon: BriefcaseMedical,
    kinds: ['servidor'],
    words:
      'doente gripe internado acidente quebrei operação cirurgia hospital doença licença médico dentista afastamento enviar foto CID',
    home: 6,
  },
  {
    screen: 'ListarPericias',
    label: 'Perícias médicas',
    group: 'Saúde',
    icon: Stethoscope,
    kinds: ['servidor'],
    words: 'agendar remarcar junta laudo reconsideração recurso',
  },
] satisfies Entry[]
