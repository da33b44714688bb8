import { toBase64 } from '../../device/files.ts'
import { AnexoRec } from '../../records/requests/files.ts'
import { Fault } from '../../runtime/faults.ts'
import { settings } from '../settings.ts'
import { GetExtensaoArquivo } from '../text/text.ts'
import { shrunkPicture } from './pictures.ts'

/** A file that the person chose, checked and ready to travel: a PDF as it is, a picture made smaller. */
export async function readyToSend(file: File) {
  if (!file.size) throw new Fault('O arquivo está vazio. Escolha outro.')
  const extensao = GetExtensaoArquivo(file.name).toLowerCase()
  const named = { filename: file.name, extensao }
  // Names and types may lie, and some phones tell no type of what comes from their cloud.
  if ((await file.slice(0, 4).text()) !== '%PDF') {
    if (!/^image\//.test(file.type) && !/^(pdf|jpe?g|png)$/.test(extensao))
      throw new Fault('Envie um arquivo PDF, JPG ou PNG.')
    return AnexoRec({ ...named, Arquivo: await shrunkPicture(file) })
  }
  if (file.size > settings.attachmentMegabytes * 1024 * 1024)
    throw new Fault(`O arquivo deve ter até ${settings.attachmentMegabytes} MB.`)
  return AnexoRec({ ...named, Arquivo: await toBase64(file) })
}
