import type { Wizard } from '../../app/filing/wizard.ts'
import {
  InformarAfastamento,
  InformarAfastamentoP1,
  InformarAfastamentoP2,
  InformarAfastamentoP3,
} from './contract.ts'
import { AfastamentoDocumentosRec } from './records.ts'
import kinds from './request-kinds.ts'

export const wizard: Wizard<typeof AfastamentoDocumentosRec.fields> = {
  title: 'Informar afastamento',
  kinds,
  record: AfastamentoDocumentosRec,
  variable: 'JsonAfastamentos',
  start: InformarAfastamento,
  steps: [
    [InformarAfastamentoP1, 'Motivo e dias'],
    [InformarAfastamentoP2, 'Documentos'],
    [InformarAfastamentoP3, 'Conferir e enviar'],
  ],
}
