import {
  carregarVinculosLocal,
  choicesOf,
  type Links,
  UltimoVinculoSelecionado,
} from '../../records/local/links.ts'
import { vinculosConhecidos } from './links.ts'

// What only signing in needs.

/** Has the links from the reply to a sign-in known, also where the device can't keep them. */
export async function conhecerVinculos(person: Links) {
  vinculosConhecidos.value = choicesOf(person)
  await carregarVinculosLocal(person).catch(fault => console.error(fault))
}

/** The link that a person chose last on this device, if it is still theirs. */
export async function ultimoVinculo(Cpf: string) {
  const [last] = await UltimoVinculoSelecionado.query({ where: { Cpf } })
  return last?.GrMatricula ?? ''
}
