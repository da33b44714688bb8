import { type Licenca, licenca } from '../wizard.ts'
import {
  LicencaGestanteAdotantePaternidade,
  LicencaGestanteAdotantePaternidadePasso1,
  LicencaGestanteAdotantePaternidadePasso2,
  LicencaGestanteAdotantePaternidadePasso3,
} from './contract.ts'
import kinds from './request-kinds.ts'

const { QXCADCON: _, ...licencas } = kinds
export const wizard: Licenca = {
  ...licenca,
  title: 'Licença por filho',
  kinds: licencas,
  start: LicencaGestanteAdotantePaternidade,
  steps: [
    [LicencaGestanteAdotantePaternidadePasso1, 'Nascimento ou adoção'],
    [LicencaGestanteAdotantePaternidadePasso2, 'Documentos'],
    [LicencaGestanteAdotantePaternidadePasso3, 'Conferir e enviar'],
  ],
}
