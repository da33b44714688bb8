import { FileUser, ListChecks, Telescope } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'BancoTalentos',
    label: 'Meu currículo',
    group: 'Carreira',
    icon: FileUser,
    kinds: ['servidor', 'exServidor', 'externo'],
    words: 'banco de talentos formação cursos experiência idiomas competências',
  },
  {
    screen: 'Oportunidades',
    label: 'Oportunidades',
    group: 'Carreira',
    icon: Telescope,
    kinds: ['servidor', 'exServidor', 'externo'],
    words: 'vagas editais seleção movimentação cessão candidatura banco de talentos',
  },
  {
    screen: 'PerfilProfissQuestionariosPendentes',
    label: 'Perfil profissional',
    group: 'Ingresso',
    icon: ListChecks,
    restricted: true,
    words: 'questionário perguntas concurso candidato',
  },
] satisfies Entry[]
