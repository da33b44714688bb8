import { History, Landmark } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'IngressoServidor',
    label: 'Ingresso no serviço público',
    group: 'Ingresso',
    icon: Landmark,
    restricted: true,
    words: 'posse nomeação concurso aprovado candidato termo documentos',
  },
  {
    screen: 'VrdaLogPessoa',
    label: 'Registro dos ingressos',
    group: 'Ingresso',
    icon: History,
    restricted: true,
    words: 'suporte candidatos alterações histórico',
  },
] satisfies Entry[]
