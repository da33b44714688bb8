import type { Wizard } from '../../../app/filing/wizard.ts'
import {
  PagamentoSubstituicao,
  PagamentoSubstituicaoPasso1,
  PagamentoSubstituicaoPasso2,
  PagamentoSubstituicaoPasso3,
  PagamentoSubstituicaoPasso4,
} from './contract.ts'
import kinds from './request-kinds.ts'

export const wizard: Wizard = {
  title: 'Pagamento de substituição',
  kinds,
  start: PagamentoSubstituicao,
  steps: [
    [PagamentoSubstituicaoPasso1, 'Cargo e titular'],
    [PagamentoSubstituicaoPasso2, 'Períodos'],
    [PagamentoSubstituicaoPasso3, 'Documentos'],
    [PagamentoSubstituicaoPasso4, 'Conferir e enviar'],
  ],
}
