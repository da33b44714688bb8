import { keep } from '../../device/storage.ts'
import type { FacePurpose } from './contract.ts'

/** The purposes for which a face was recognised in this tab, also before a reload. */
const KEY = 'mirtal.rosto'
const recognised = (): FacePurpose[] => JSON.parse(sessionStorage.getItem(KEY) ?? '[]')
const keepAll = (purposes: FacePurpose[]) => keep(KEY, JSON.stringify(purposes), sessionStorage)

export const recognise = (purpose: FacePurpose) => keepAll([...recognised(), purpose])
/** For a flow whose server doesn't tell. */
export const isRecognised = (purpose: FacePurpose) => recognised().includes(purpose)
/** It has been used, or counts no more. */
export const forgetFace = (purpose: FacePurpose) => keepAll(recognised().filter(other => other !== purpose))

/** Whether somebody has come back to the tips for a photo that has served already. Who opens them anew takes another one. */
export function hasServed(purpose: FacePurpose) {
  if (!history.state?.forward) forgetFace(purpose)
  return isRecognised(purpose)
}
