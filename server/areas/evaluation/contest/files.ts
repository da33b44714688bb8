import type { AnexoRec } from '../../../../src/records/requests/files.ts'
import { acceptedFile } from '../../../filing/documents.ts'
import { refuse } from '../../../runtime/answer.ts'
import { collection, together } from '../../../runtime/store.ts'
import type { Servant } from '../raters.ts'

/** By the registration of whom they are; contents lie apart. */
const files = collection<{ name: string }>('avaliacao.arquivo', 8800)
const contents = collection<{ base64: string }>('avaliacao.arquivo.conteudo')

export function keepFile({ link }: Servant, { Arquivo, filename }: AnexoRec) {
  const { name, format } = acceptedFile(filename, Arquivo)
  return together(() => {
    const { id } = files.add(link.registration, { name: `${name}.${format}` })
    contents.put(link.registration, { id, base64: Arquivo })
    return id
  })
}
export const hasFile = ({ link }: Servant, id: number) => files.get(link.registration, id) !== undefined
export const nameOf = ({ link }: Servant, id: number) => files.get(link.registration, id)?.name ?? ''
/** A file is found by its number and by whose it is, never by where it lies. */
export function fileOf({ link }: Servant, id: number) {
  const { name } = files.get(link.registration, id) ?? refuse('Este arquivo não existe mais.')
  return { name, base64: contents.get(link.registration, id)!.base64 }
}
export function dropFile({ link }: Servant, id: number) {
  if (!files.get(link.registration, id)) return
  files.delete(id)
  contents.delete(id)
}
