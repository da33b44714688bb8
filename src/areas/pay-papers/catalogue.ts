import { BadgeCheck, CalendarRange, FileBadge, FilePlus, Landmark, Scale } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

const kinds: Entry['kinds'] = ['servidor', 'aposentado', 'pensionista', 'estagiario', 'exServidor']

export default [
  {
    screen: 'ComprovanteRendimentoConsulta',
    label: 'Informe de rendimentos',
    group: 'Financeiro',
    icon: Landmark,
    kinds,
    words: 'imposto de renda declaração anual comprovante irpf receita isenção isento',
  },
  {
    screen: 'FichaFinanceiraAnualConsulta',
    label: 'Ficha financeira anual',
    group: 'Financeiro',
    icon: CalendarRange,
    kinds,
    words: 'ano contracheques soma rendimentos descontos pdf',
  },
  {
    screen: 'PagamentoDecisaoJudicialDetalhe',
    label: 'Decisões judiciais',
    group: 'Financeiro',
    icon: Scale,
    kinds: ['servidor', 'aposentado', 'pensionista', 'exServidor'],
    words: 'precatório rpv ação processo justiça pagamento sentença advogado',
  },
  {
    screen: 'ConsultaDeclaracoes',
    label: 'Declarações',
    group: 'Dados e documentos',
    icon: FileBadge,
    kinds,
    words: 'comprovante renda comprovar vínculo remuneração trabalho emprego banco aluguel',
  },
  {
    screen: 'SolicitacaoDeclaracao',
    label: 'Pedir declaração',
    group: 'Dados e documentos',
    icon: FilePlus,
    kinds,
    words: 'solicitar comprovar vínculo remuneração lotação',
  },
  {
    screen: 'AutenticacaoDocumentos',
    label: 'Autenticação de documentos',
    group: 'Dados e documentos',
    icon: BadgeCheck,
    words: 'autenticar verdadeiro conferir número validar contracheque informe declaração falso',
  },
] satisfies Entry[]
