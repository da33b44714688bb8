import type { Anexo } from '../../../app/documents/kept-files.ts'
import type { ConsignacaoRedigirTermoAnexoRec } from './records.ts'

export const aEnviar = (anexos: Anexo[]): ConsignacaoRedigirTermoAnexoRec[] =>
  anexos
    .filter(({ FileContent }) => FileContent)
    .map(({ FileName, FileContent }) => ({ NomeArquivo: FileName, BinaryData: FileContent }))
