import { CalendarCheck, ClipboardCheck, Clock, History, Settings2, UsersRound } from '@lucide/vue'
import type { Entry } from '../../../app/catalogue/catalogue.ts'

const shared = { group: 'Minha equipe', kinds: ['servidor'], restricted: true } satisfies Partial<Entry>

/** What leaders alone see. */
export default [
  {
    ...shared,
    screen: 'FichaFrequenciaLider',
    label: 'Fichas da equipe',
    icon: ClipboardCheck,
    words: 'homologar frequência folha de ponto aprovar mês chefia chefe subordinados',
    home: 4,
  },
  {
    ...shared,
    screen: 'AcompanhamentoDiario',
    label: 'Acompanhamento diário',
    icon: Clock,
    words: 'frequência hoje quem está trabalhando faltas ponto chefia',
  },
  {
    ...shared,
    screen: 'AreaServidor',
    label: 'Jornadas da equipe',
    icon: UsersRound,
    words: 'frequência servidores horário contas banco de horas endereço ip chefia',
  },
  {
    ...shared,
    screen: 'AutorizacoesLider',
    label: 'Autorizações de trabalho',
    icon: CalendarCheck,
    words: 'frequência dia não útil feriado fim de semana pedidos chefia',
  },
  {
    ...shared,
    screen: 'ReaberturaFichaListar',
    label: 'Reaberturas de ficha',
    icon: History,
    words: 'frequência reabrir homologada chefia',
  },
  {
    ...shared,
    screen: 'ConfiguracoesGerais',
    label: 'Regras da frequência',
    icon: Settings2,
    words: 'configurações gerais feriados prazo dilação chefia',
  },
] satisfies Entry[]
