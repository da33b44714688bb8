import type { Wizard } from '../../../app/filing/wizard.ts'
import * as contract from './contract.ts'
import kinds from './request-kinds.ts'

export const wizard: Wizard = {
  title: 'Ajuda de custo',
  kinds,
  start: contract.AjudaCusto,
  steps: [
    [contract.AjudaCustoPasso1, 'Como receber'],
    [contract.AjudaCustoPasso1Endereco, 'Novo endereço'],
    [contract.AjudaCustoPasso2, 'Quem vai com você'],
    [contract.AjudaCustoPasso3, 'Documentos'],
    [contract.AjudaCustoPasso4, 'Conferir e enviar'],
  ],
}
