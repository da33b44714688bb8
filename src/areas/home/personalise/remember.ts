import { client } from '../../../app/client.ts'
import { LocalVariaveis } from '../../../records/local/app.ts'
import type { Outputs } from '../../../runtime/contract.ts'
import { toJson } from '../../../runtime/record.ts'
import { type Entries, listed, ownerOf } from '../entries.ts'

/** The home has been arranged anew: it shows that at once. What is kept for other links no longer holds. */
export async function rememberEntries<E extends Entries>(entries: E, outputs: Outputs<E>) {
  const owner = ownerOf(client)
  listed.set(entries, { owner, outputs })
  const ofPerson = `${entries.name} ${client.UserCPF} `
  await LocalVariaveis.deleteWhere({ filter: ({ VariavelNome }) => VariavelNome.startsWith(ofPerson) })
  await LocalVariaveis.update({
    VariavelNome: `${entries.name} ${owner}`,
    VariavelValor: toJson(entries.outputs, outputs),
  })
}
