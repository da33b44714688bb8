import { readyToSend } from '../../../app/documents/chosen.ts'
import { settings } from '../../../app/settings.ts'
import { Fault } from '../../../runtime/faults.ts'
import type { ConsignacaoRedigirTermoAnexoRec } from './records.ts'

/** A file of a term; without a content it was removed. */
export interface Anexo {
  File: string
  FileName: string
}

/** Reads a file on the device and adds it, as long as all of them can travel together. */
export async function anexar(anexos: Anexo[], arquivo: File): Promise<Anexo[]> {
  const { filename, Arquivo } = await readyToSend(arquivo)
  const novos = [...anexos, { File: Arquivo, FileName: filename }]
  const bytes = novos.reduce((sum, { File }) => sum + File.length * 0.75, 0)
  if (bytes > settings.attachmentMegabytes * 1024 * 1024)
    throw new Fault(`Os anexos devem somar até ${settings.attachmentMegabytes} MB.`)
  return novos
}

export const aEnviar = (anexos: Anexo[]): ConsignacaoRedigirTermoAnexoRec[] =>
  anexos.filter(({ File }) => File).map(({ File, FileName }) => ({ NomeArquivo: FileName, BinaryData: File }))
