import { randomUUID } from 'node:crypto'
import { settings } from '../../../src/app/settings.ts'
import type { UrlRec } from '../../../src/areas/certificates/records.ts'
import type { Person } from '../../people/people.ts'
import { refuse } from '../../runtime/answer.ts'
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

const starts = { pdf: '%PDF', jpg: '\xff\xd8\xff', png: '\x89PNG' }
/** Keeps a file of health data, apart from the documents that people use again in requests. */
export function keepFile({ cpf }: Person, name: string, base64: string) {
  const bytes = Buffer.from(base64, 'base64')
  const start = bytes.toString('latin1', 0, 4)
  const [type] = Object.entries(starts).find(([, sign]) => start.startsWith(sign)) ?? []
  if (!type) return refuse('Envie um arquivo PDF, JPG ou PNG.')
  if (bytes.length > settings.attachmentMegabytes * 1024 * 1024)
    return refuse(`O arquivo deve ter até ${settings.attachmentMegabytes} MB.`)
  return together(() => {
    const upload = uploads.add(cpf, {
      key: `${randomUUID()}.${type}`,
      name: `${name.replace(/\.[^.]*$/, '').slice(0, 100) || 'documento'}.${type}`,
      type: type as Upload['type'],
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
/** Whether it is this very file: sent again after a lost answer, it is there already. */
export const holds = ({ cpf }: Person, id: number, base64: string) =>
  uploads.get(cpf, id) !== undefined && contents.get(cpf, id)?.base64 === base64
export function dropFile({ cpf }: Person, id: number) {
  if (!uploads.get(cpf, id)) return
  uploads.delete(id)
  contents.delete(id)
}
