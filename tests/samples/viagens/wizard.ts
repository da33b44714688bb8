import type { Wizard } from '../../../src/app/filing/wizard.ts'
import { Viagens, ViagensDocumentos, ViagensEnvio } from './contract.ts'
import kinds from './request-kinds.ts'

export const wizard: Wizard = {
  title: 'Diárias de viagem',
  kinds,
  steps: [
    [Viagens, 'Viagens'],
    [ViagensDocumentos, 'Documentos'],
    [ViagensEnvio, 'Conferir e enviar'],
  ],
}
