import type { useWizardStep } from '../../app/filing/wizard.ts'

/** The request in hand at a step, as blocks take it from wizards with records of their own. */
export type Passo = Omit<ReturnType<typeof useWizardStep>, 'draft'>
