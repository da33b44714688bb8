import kinds from '../../../app/dependants/request-kinds.ts'
import type { Wizard } from '../../../app/filing/wizard.ts'
import { AnexoItemRec } from '../../../records/requests/files.ts'
import { PostGravaRequerimentoRequestRec } from '../../../records/requests/request.ts'
import { exact, list } from '../../../runtime/record.ts'
import { CadastroDependenteInicio } from '../registration/contract.ts'
import { CorrecaoCDEPEpasso1, CorrecaoCDEPEpasso2, CorrecaoCEDEPEpasso3 } from './contract.ts'

/** The request itself, with its documents. */
const Correcao = exact({ ...PostGravaRequerimentoRequestRec.fields, Anexos: list(AnexoItemRec) })

export const wizard: Wizard<typeof Correcao.fields> = {
  title: 'Corrigir cadastro',
  kinds,
  record: Correcao,
  request: draft => draft,
  // There the person sees which registrations came back.
  start: CadastroDependenteInicio,
  steps: [
    [CorrecaoCDEPEpasso1, 'Quem depende de você'],
    [CorrecaoCDEPEpasso2, 'Documento'],
    [CorrecaoCEDEPEpasso3, 'Conferir e enviar'],
  ],
}
