import { isNative } from '../../device/native.ts'
import { clearPerson } from '../../runtime/database.ts'
import { clearPersonal } from '../client.ts'
import { forgetUnsaved } from '../filing/drafts/unsaved-texts.ts'

/** Where an installed app goes on after the phone has ended it. */
export const PLACE = 'mirtal.lugar'

/** Removes all that this device holds of a person. Settings of the device itself stay. */
export async function forgetPerson() {
  clearPersonal()
  forgetUnsaved()
  for (const key of ['mirtal.vinculos', PLACE]) localStorage.removeItem(key)
  // What a phone's viewer showed and its camera took lies outside the browser's own storage.
  if (isNative) await (await import('../../device/files.ts')).forgetFiles()
  await clearPerson()
}
