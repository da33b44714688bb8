import { reactive } from 'vue'
import type { FacePurpose } from './contract.ts'

/** The purposes for which a face was recognised since the page loaded. */
const recognised = reactive(new Set<FacePurpose>())
export const recognise = (purpose: FacePurpose) => recognised.add(purpose)
/** For a flow whose server doesn't tell. */
export const isRecognised = (purpose: FacePurpose) => recognised.has(purpose)
/** It has been used, or counts no more. */
export const forgetFace = (purpose: FacePurpose) => recognised.delete(purpose)

/** Whether somebody has come back to the tips for a photo that has served already. Who opens them anew takes another one. */
export function hasServed(purpose: FacePurpose) {
  if (!history.state?.forward) recognised.delete(purpose)
  return recognised.has(purpose)
}
