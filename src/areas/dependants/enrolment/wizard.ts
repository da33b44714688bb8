import type { Wizard } from '../../../app/filing/wizard.ts'
import { AnexoItemRec } from '../../../records/requests/files.ts'
import { RequerimentoPreparacaoRec } from '../../../records/requests/request.ts'
import { exact, list } from '../../../runtime/record.ts'
import {
  ComprovacaoDeMatriculaP1,
  ComprovacaoDeMatriculaP2,
  ComprovacaoDeMatriculaP3,
  ComprovacaoDeMatriculaP4,
} from './contract.ts'
import kinds from './request-kinds.ts'

/** As the last step's load brings it, with its documents. */
const Comprovacao = exact({ ...RequerimentoPreparacaoRec.fields, Anexos: list(AnexoItemRec) })

export const wizard: Wizard<typeof Comprovacao.fields> = {
  title: 'Comprovar matrícula escolar',
  kinds,
  record: Comprovacao,
  request: draft => draft.PostGravaRequerimento,
  steps: [
    [ComprovacaoDeMatriculaP1, 'Para que é'],
    [ComprovacaoDeMatriculaP2, 'Quem estuda'],
    [ComprovacaoDeMatriculaP3, 'Declaração'],
    [ComprovacaoDeMatriculaP4, 'Conferir e enviar'],
  ],
}
