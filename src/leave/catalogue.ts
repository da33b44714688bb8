import { Sun } from '@lucide/vue'
import type { Entry } from '../app/catalogue.ts'

export default [
  {
    screen: 'FeriasServidor',
    label: 'Férias',
    group: 'Férias e afastamentos',
    icon: Sun,
    kinds: ['servidor'],
    words: 'descanso recesso folga programar parcelas extrato abono pecuniário adiantamento 13º',
    home: 2,
  },
] satisfies Entry[]
