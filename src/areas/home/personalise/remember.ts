import { client } from '../../../app/client.ts'
import { guardarVariavel, LocalVariaveis } from '../../../records/local/app.ts'
import type { Outputs } from '../../../runtime/contract.ts'
import { unkept } from '../../../runtime/database.ts'
import { toJson } from '../../../runtime/record.ts'
import { type Entries, listed, ownerOf } from '../entries.ts'

/** The home has been arranged anew: it shows that at once. What is kept for other links no longer holds. */
export async function rememberEntries<E extends Entries>(entries: E, outputs: Outputs<E>) {
  const owner = ownerOf(client)
  listed.set(entries, { owner, outputs })
  const ofPerson = `${entries.name} ${client.UserCPF} `
  const filter = ({ VariavelNome }: { VariavelNome: string }) => VariavelNome.startsWith(ofPerson)
  await LocalVariaveis.deleteWhere({ filter }).catch(unkept)
  await guardarVariavel(`${entries.name} ${owner}`, toJson(entries.outputs, outputs))
}
