import type { Wizard } from '../../../app/filing/wizard.ts'
import { BuscaDocumentosGed, CadastroFuncaoDAS, CadastroFuncaoFCT, CadastroFuncaoPasso1 } from './contract.ts'
import { das, fct } from './request-kinds.ts'

/** Each type of function has a form of its own, so that a draft opens in the one where it was begun. */
export const wizardFCT: Wizard = {
  title: 'Função FCT',
  kinds: fct,
  start: CadastroFuncaoPasso1,
  storedDocuments: BuscaDocumentosGed,
  steps: [[CadastroFuncaoFCT, 'Dados da função']],
}
export const wizardDAS: Wizard = {
  title: 'Função DAS',
  kinds: das,
  start: CadastroFuncaoPasso1,
  storedDocuments: BuscaDocumentosGed,
  steps: [[CadastroFuncaoDAS, 'Dados da função']],
}
