import { inYears } from '../../../app/text/days.ts'

/** People tell of a change before it, or soon after. */
export const limitesDaMudanca = (hoje: string) => ({ min: inYears(hoje, -1), max: inYears(hoje, 1) })
