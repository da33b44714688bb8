import { Banknote, HandCoins, HardHat, ListStart, UserCheck } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'DadosBancariosCheckRascunho',
    label: 'Dados bancários',
    group: 'Financeiro',
    icon: Banknote,
    kinds: ['servidor', 'aposentado', 'pensionista', 'estagiario'],
    words: 'pix banco agência conta salário trocar receber pagamento diárias',
  },
  {
    screen: 'PagamentoSubstituicao',
    label: 'Pagamento de substituição',
    group: 'Financeiro',
    icon: UserCheck,
    kinds: ['servidor', 'aposentado', 'exServidor'],
    words: 'substituto titular chefe chefia cargo comissão função férias',
  },
  {
    screen: 'PrioridadePagamentoInicio',
    label: 'Prioridade de pagamento',
    group: 'Financeiro',
    icon: ListStart,
    kinds: ['servidor', 'aposentado', 'pensionista', 'exServidor'],
    words: 'exercícios anteriores atrasados doença grave deficiência laudo',
  },
  {
    screen: 'AdicionaisOcupacionais',
    label: 'Adicional ocupacional',
    group: 'Financeiro',
    icon: HardHat,
    kinds: ['servidor'],
    words: 'insalubridade periculosidade radiação raios x lactante amamentação',
  },
  ...['RendaExtraBelmar', 'RendaExtraBelmar1Anexo'].map(
    (screen): Entry => ({
      screen,
      label: 'Renda extra',
      group: 'Financeiro',
      icon: HandCoins,
      kinds: ['servidor'],
      restricted: true,
      words: 'outros rendimentos comprovante mês',
    }),
  ),
] satisfies Entry[]
