import type { Wizard } from '../../app/filing/wizard.ts'
import { RequerimentoSaudeRec } from './records.ts'

export type Saude = Wizard<typeof RequerimentoSaudeRec.fields>
/** What the wizards of the health plan carry from step to step. */
export const saude = {
  record: RequerimentoSaudeRec,
  request: (draft: RequerimentoSaudeRec) => draft.RequerimentoSaude,
}
