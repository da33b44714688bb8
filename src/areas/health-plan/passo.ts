import type { useWizardStep } from '../../app/filing/wizard.ts'
import type { RequerimentoSaudeRec } from './records.ts'

/** The request in hand at a step, as blocks take it from wizards with records of their own. */
export type Passo = Omit<ReturnType<typeof useWizardStep>, 'draft'>
/** The request in hand, with the plan that it is about. */
export type PassoDoPlano = Passo & { draft: RequerimentoSaudeRec }
