import type { Wizard } from '../../../app/filing/wizard.ts'
import {
  PagamentoSubstituicao,
  PagamentoSubstituicaoPasso1,
  PagamentoSubstituicaoPasso2,
  PagamentoSubstituicaoPasso3,
  PagamentoSubstituicaoPasso4,
} from './contract.ts'
import { RequerimentoPagamentoSubstituicaoRec } from './records.ts'
import kinds from './request-kinds.ts'

export const wizard: Wizard<typeof RequerimentoPagamentoSubstituicaoRec.fields> = {
  title: 'Pagamento de substituição',
  kinds,
  record: RequerimentoPagamentoSubstituicaoRec,
  start: PagamentoSubstituicao,
  steps: [
    [PagamentoSubstituicaoPasso1, 'Cargo e titular'],
    [PagamentoSubstituicaoPasso2, 'Períodos'],
    [PagamentoSubstituicaoPasso3, 'Documentos'],
    [PagamentoSubstituicaoPasso4, 'Conferir e enviar'],
  ],
}
