import type { FacePurpose } from './contract.ts'

/** The purposes for which a face was recognised since the page loaded. */
const recognised = new Set<FacePurpose>()
export const recognise = (purpose: FacePurpose) => recognised.add(purpose)

/** Whether somebody has come back to the tips for a photo that has served already. Who opens them anew takes another one. */
export function hasServed(purpose: FacePurpose) {
  if (!history.state?.forward) recognised.delete(purpose)
  return recognised.has(purpose)
}
