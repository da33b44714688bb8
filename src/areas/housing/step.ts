import type { Step } from '../../app/filing/wizard.ts'

/** A wizard's step whose draft has at least this. */
export type PassoCom<Campos> = Step & { draft: Campos; save(): Promise<unknown> }
