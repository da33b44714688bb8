import { createHash } from 'node:crypto'
import { settings } from '../../src/app/settings.ts'
import { PostPesquisarAssociadosResponseRec } from '../../src/records/requests/files.ts'
import type { Person } from '../people/people.ts'
import { refuse } from '../runtime/answer.ts'
import { today } from '../runtime/clock.ts'
import { collection, type Kept, together } from '../runtime/store.ts'
import { pictureToPdf, sheet } from './pdf.ts'

interface StoredDocument {
  cpf: string
  /** The template code of its document type. */
  type: string
  name: string
  created: string
  /** By which a file that is sent again is known. */
  hash?: string
}
const documents = collection<StoredDocument>('documento', 700100)
/** Contents lie apart, so that lists don't read them. */
const contents = collection<{ base64: string }>('documento.conteudo')

/** A document of sample data has no content of its own; one is drawn when it is asked for. */
export const addDocument = (cpf: string, type: string, name: string, created = today(), hash = '') =>
  documents.add(cpf, { cpf, type, name, created, hash })

const starts = { pdf: '%PDF', jpeg: '\xff\xd8\xff', png: '\x89PNG' }
/** What a file is, by what it holds; nothing for whatever people can't send. */
export function formatOf(bytes: Buffer) {
  const start = bytes.toString('latin1', 0, 4)
  const [format] = Object.entries(starts).find(([, sign]) => start.startsWith(sign)) ?? []
  return format
}

/** What somebody sends, with its name less the ending, if it is a file that people can send: the app makes a JPEG of each picture. */
export function acceptedFile(filename: string, base64: string) {
  const bytes = Buffer.from(base64, 'base64')
  const format = formatOf(bytes)
  if (!format || format === 'png') return refuse('Envie um arquivo PDF ou JPG.')
  if (bytes.length > settings.attachmentMegabytes * 1024 * 1024)
    refuse(`O arquivo deve ter até ${settings.attachmentMegabytes} MB.`)
  return { bytes, format, name: filename.replace(/\.[^.]*$/, '').slice(0, 100) || 'documento' }
}

/** Puts a person's file into the store, as a PDF whatever it was. */
export async function storeFile(person: Person, type: string, filename: string, base64: string) {
  const { bytes, format, name: stem } = acceptedFile(filename, base64)

  const hash = createHash('sha256').update(bytes).digest('base64url')
  const find = () => documents.of(person.cpf).find(each => each.type === type && each.hash === hash)
  const known = find()
  if (known && contents.get(person.cpf, known.id)) return known

  const pdf = format === 'pdf' ? bytes : await pictureToPdf(bytes)
  const name = `${stem}.pdf`
  return together(() => {
    // One whose content never came gets it now; the same file may also have come once more while this was a picture.
    const document = find() ?? addDocument(person.cpf, type, name, today(), hash)
    contents.put(person.cpf, { id: document.id, base64: Buffer.from(pdf).toString('base64') })
    return document
  })
}

export function findDocument(person: Person, code: string | number) {
  return documents.get(person.cpf, Number(code)) ?? refuse('Documento não encontrado.')
}

export const documentName = (cpf: string, id: number) => documents.get(cpf, id)?.name ?? ''

/** How papers of a type look that nobody has stored: the administration draws them when they are asked for. */
const drawn = new Map<string, (document: Kept<StoredDocument>) => Promise<string>>()
export const drawAs = (type: string, draw: (document: Kept<StoredDocument>) => Promise<string>) =>
  drawn.set(type, draw)

export async function contentOf(document: Kept<StoredDocument>) {
  const stored = contents.get(document.cpf, document.id)?.base64
  return (
    stored ??
    (await drawn.get(document.type)?.(document)) ??
    Buffer.from(await sheet(document.name, [`Documento de exemplo nº ${document.id}`])).toString('base64')
  )
}

/** The person's documents that a slot of these types may take again, the newest first. */
export const reusable = (person: Person, types: string[]) =>
  documents
    .of(person.cpf)
    .filter(document => types.includes(document.type))
    .reverse()
    .map(({ id, name, created }) =>
      PostPesquisarAssociadosResponseRec({ CodigoDocumento: String(id), Nome: name, DataCriacao: created }),
    )
