import { DoorOpen, GraduationCap, TreePalm } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'ConsultarRecesso',
    label: 'Recesso',
    group: 'Férias e afastamentos',
    icon: TreePalm,
    kinds: ['estagiario'],
    words: 'férias estágio descanso folga programar',
    home: 3,
  },
  {
    screen: 'Estagiario',
    label: 'Meu estágio',
    group: 'Carreira',
    icon: GraduationCap,
    kinds: ['estagiario'],
    words: 'supervisor instituição curso contrato',
  },
  {
    screen: 'SolicitarDesligamento',
    label: 'Desligamento do estágio',
    group: 'Carreira',
    icon: DoorOpen,
    kinds: ['estagiario'],
    words: 'encerrar terminar sair rescisão',
  },
] satisfies Entry[]
