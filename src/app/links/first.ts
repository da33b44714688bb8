import { carregarVinculosLocal, choicesOf, type Links } from '../../records/local/links.ts'
import { vinculosConhecidos } from './links.ts'

/** Has the links from the reply to a sign-in known, also where the device can't keep them. */
export async function conhecerVinculos(person: Links) {
  vinculosConhecidos.value = choicesOf(person)
  await carregarVinculosLocal(person).catch(fault => console.error(fault))
}
