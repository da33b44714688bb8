import type { Wizard } from '../../../app/filing/wizard.ts'
import { DadosBancarios, DadosBancariosCheckRascunho } from './contract.ts'
import kinds from './request-kinds.ts'

export const wizard: Wizard = {
  title: 'Dados bancários',
  kinds,
  // Another wizard may have led here, and goes on afterwards with the request that it has in hand.
  variable: 'JsonDadosBancarios',
  start: DadosBancariosCheckRascunho,
  steps: [
    [DadosBancarios, 'Contas'],
    [DadosBancarios, 'Comprovantes'],
    [DadosBancarios, 'Conferir e enviar'],
  ],
}
