import { CalendarCheck, CalendarDays, CalendarRange, Timer } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

const shared = {
  group: 'Frequência',
  kinds: ['servidor', 'estagiario'],
  restricted: true,
} satisfies Partial<Entry>

export default [
  {
    ...shared,
    screen: 'RegistroPonto',
    label: 'Registrar ponto',
    icon: Timer,
    words: 'relógio bater ponto entrada saída intervalo almoço hora',
    home: 1,
  },
  {
    ...shared,
    screen: 'FichaFrequencia',
    label: 'Ficha de frequência',
    icon: CalendarDays,
    words: 'folha de ponto mês saldo banco de horas extrato registros falta atraso',
  },
  {
    ...shared,
    screen: 'OcorrenciasPeriodoServidor',
    label: 'Ocorrências por período',
    icon: CalendarRange,
    words: 'trabalho externo viagem a serviço curso evento',
  },
  {
    ...shared,
    screen: 'Autorizacoes',
    label: 'Trabalho em dia não útil',
    icon: CalendarCheck,
    words: 'autorização feriado fim de semana sábado domingo plantão',
  },
] satisfies Entry[]
