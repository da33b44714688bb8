import { CalendarOff, CalendarPlus, Sun } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'FeriasServidor',
    label: 'Férias',
    group: 'Férias e afastamentos',
    icon: Sun,
    kinds: ['servidor'],
    words: 'descanso recesso folga programar parcelas extrato abono pecuniário adiantamento 13º',
    home: 3,
  },
  {
    screen: 'ConsultaAfastamentos',
    label: 'Afastamentos',
    group: 'Férias e afastamentos',
    icon: CalendarOff,
    kinds: ['servidor', 'estagiario'],
    words: 'ausências licenças faltas abonadas',
    home: 4,
  },
  {
    screen: 'InformarAfastamento',
    label: 'Informar afastamento',
    group: 'Férias e afastamentos',
    icon: CalendarPlus,
    kinds: ['servidor', 'estagiario'],
    words:
      'casei casamento gala falecimento faleceu morreu luto nojo doação de sangue júri eleitoral eleição mesário exército abono',
  },
] satisfies Entry[]
