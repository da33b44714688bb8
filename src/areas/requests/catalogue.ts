import { FilePlus, FileText } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'SolicitacoesConsulta',
    label: 'Minhas solicitações',
    group: 'Solicitações e mensagens',
    icon: FileText,
    words: 'requerimentos pedidos rascunhos andamento despacho',
  },
  {
    screen: 'TodasSolicitacoes',
    label: 'Nova solicitação',
    group: 'Solicitações e mensagens',
    icon: FilePlus,
    words: 'requerimento pedir serviços',
  },
] satisfies Entry[]
