import { CalendarClock, HeartPulse, Hourglass, PiggyBank, Wallet } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

const group = 'Aposentadoria e previdência'

export default [
  {
    screen: 'ProvaVidaConsulta',
    label: 'Prova de vida',
    group,
    icon: HeartPulse,
    kinds: ['aposentado', 'pensionista'],
    words: 'foto rosto recadastramento anual comprovante benefício suspenso',
    home: 1,
  },
  {
    screen: 'DadosBeneficiario',
    label: 'Dados do benefício',
    group,
    icon: Wallet,
    kinds: ['aposentado', 'pensionista'],
    words: 'aposentadoria pensão conta pagamento unidade pagadora inss declaração',
  },
  {
    screen: 'Previdencia',
    label: 'Previdência complementar',
    group,
    icon: PiggyBank,
    kinds: ['servidor'],
    words: 'aposentar varelo rpc migrar aderir contribuição percentual rubricas poupar',
  },
  {
    screen: 'SimuladorAposentadoria',
    label: 'Simular aposentadoria',
    group,
    icon: CalendarClock,
    kinds: ['servidor'],
    words: 'simulador quando aposentar idade tempo contribuição licença-prêmio',
  },
  {
    screen: 'AbonoPermanencia',
    label: 'Abono de permanência',
    group,
    icon: Hourglass,
    kinds: ['servidor'],
    words: 'aposentar inss averbar tempo de contribuição certidão continuar trabalhando',
  },
] satisfies Entry[]
