import type { Wizard } from '../../app/filing/wizard.ts'
import { RequerimentosRec } from './records.ts'

export type Licenca = Wizard<typeof RequerimentosRec.fields>
/** What the wizards of leaves for a child carry from step to step. */
export const licenca = {
  record: RequerimentosRec,
  request: (draft: RequerimentosRec) => draft.RequerimentoLicenca,
}
