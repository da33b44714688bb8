import { randomUUID } from 'node:crypto'
import type { UrlRec } from '../../../src/areas/certificates/records.ts'
import { acceptedFile } from '../../filing/documents.ts'
import type { Person } from '../../people/people.ts'
import { collection, together } from '../../runtime/store.ts'

interface Upload {
  /** By which the app names it. */
  key: string
  name: string
  type: 'pdf' | 'jpg' | 'png'
  /** The certificate that it was sent with. */
  certificate?: number
}
/** By CPF; contents lie apart, so that looking for one doesn't read them all. */
const uploads = collection<Upload>('atestado.arquivo')
const contents = collection<{ base64: string }>('atestado.arquivo.conteudo')
const BUCKET = 'atestados'

/** Keeps a file of health data, apart from the documents that people use again in requests. */
export function keepFile({ cpf }: Person, filename: string, base64: string) {
  const { format, name } = acceptedFile(filename, base64)
  const type = format === 'jpeg' ? 'jpg' : (format as Upload['type'])
  return together(() => {
    const upload = uploads.add(cpf, {
      key: `${randomUUID()}.${type}`,
      name: `${name}.${type}`,
      type,
    })
    contents.put(cpf, { id: upload.id, base64 })
    return upload
  })
}
export const urlOf = ({ key }: Upload): UrlRec => ({ Arquivo: key, Bucket: BUCKET })

/** The person's own file that the app names: where somebody else's lies is nobody's business. */
export const uploadedBy = ({ cpf }: Person, { Arquivo, Bucket }: UrlRec) =>
  uploads.of(cpf).find(({ key }) => key === Arquivo && Bucket === BUCKET)
/** From then on the file belongs to that certificate, and to no other. */
export const spend = ({ cpf }: Person, id: number, certificate: number) =>
  uploads.change(cpf, { ...uploads.get(cpf, id)!, certificate })

export const fileOf = ({ cpf }: Person, id: number) => {
  const upload = uploads.get(cpf, id)
  return upload && { ...upload, base64: contents.get(cpf, id)?.base64 ?? '' }
}
/** Whether it is this very file, which then stays as it is. */
export const holds = ({ cpf }: Person, id: number, base64: string) =>
  uploads.get(cpf, id) !== undefined && contents.get(cpf, id)?.base64 === base64
export function dropFile({ cpf }: Person, id: number) {
  if (!uploads.get(cpf, id)) return
  uploads.delete(id)
  contents.delete(id)
}
