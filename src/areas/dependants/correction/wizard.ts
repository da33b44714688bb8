import kinds from '../../../app/dependants/request-kinds.ts'
import type { Wizard } from '../../../app/filing/wizard.ts'
import { CadastroDependenteInicio } from '../registration/contract.ts'
import { CorrecaoCDEPEpasso1, CorrecaoCDEPEpasso2, CorrecaoCEDEPEpasso3 } from './contract.ts'

export const wizard: Wizard = {
  title: 'Corrigir cadastro',
  kinds,
  // There the person sees which registrations came back.
  start: CadastroDependenteInicio,
  steps: [
    [CorrecaoCDEPEpasso1, 'Quem depende de você'],
    [CorrecaoCDEPEpasso2, 'Documento'],
    [CorrecaoCEDEPEpasso3, 'Conferir e enviar'],
  ],
}
