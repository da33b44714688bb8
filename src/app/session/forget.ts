import { clearPerson } from '../../runtime/database.ts'
import { clearPersonal } from '../client.ts'
import { forgetUnsaved } from '../filing/unsaved-texts.ts'

/** Removes all that this device holds of a person. Settings of the device itself stay. */
export async function forgetPerson() {
  clearPersonal()
  forgetUnsaved()
  localStorage.removeItem('mirtal.aberturas')
  await clearPerson()
}
