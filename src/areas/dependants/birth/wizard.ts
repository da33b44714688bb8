import type { Wizard } from '../../../app/filing/wizard.ts'
import {
  AuxilioNatalidadePaiP0,
  AuxilioNatalidadePaiP1,
  AuxilioNatalidadePaiP2,
  AuxilioNatalidadePaiP3,
} from './contract.ts'
import kinds from './request-kinds.ts'

export const wizard: Wizard = {
  title: 'Auxílio-natalidade para o pai',
  kinds,
  start: AuxilioNatalidadePaiP0,
  steps: [
    [AuxilioNatalidadePaiP1, 'Mãe'],
    [AuxilioNatalidadePaiP2, 'Criança'],
    [AuxilioNatalidadePaiP3, 'Conferir e enviar'],
  ],
}
