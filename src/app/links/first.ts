import { keep } from '../../device/storage.ts'
import { carregarVinculosLocal, choicesOf, type Links } from '../../records/local/links.ts'
import { knownLinks } from './links.ts'

/** Where the links stand apart from the device's database, which some browsers lack or empty. */
export const LINKS = 'mirtal.vinculos'

/** Has the links from the reply to a sign-in known, also where the device can't keep them. */
export async function keepLinks(person: Links) {
  knownLinks.value = choicesOf(person)
  keep(LINKS, JSON.stringify(knownLinks.value))
  await carregarVinculosLocal(person).catch(fault => console.error(fault))
}
