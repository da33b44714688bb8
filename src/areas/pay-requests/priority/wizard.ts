import type { Wizard } from '../../../app/filing/wizard.ts'
import {
  PrioridadePagamentoInicio,
  PrioridadePagamentoPasso1,
  PrioridadePagamentoPasso2,
  PrioridadePagamentoPasso3,
} from './contract.ts'
import kinds from './request-kinds.ts'

export const wizard: Wizard = {
  title: 'Prioridade de pagamento',
  kinds,
  start: PrioridadePagamentoInicio,
  steps: [
    [PrioridadePagamentoPasso1, 'Motivo'],
    [PrioridadePagamentoPasso2, 'Laudo'],
    [PrioridadePagamentoPasso3, 'Conferir e enviar'],
  ],
}
