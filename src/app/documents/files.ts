import { openFile } from '../../device/files.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { callServer } from '../../runtime/server.ts'
import { GetDocumento } from '../filing/contract.ts'
import { safeFileName } from '../text/text.ts'

/** Hands a file to the person. */
export async function DownloadArquivo(BinaryData: string, FileName: string) {
  let Mensagem = 'O arquivo veio vazio. Tente novamente mais tarde.'
  try {
    if (BinaryData) {
      await openFile(safeFileName(FileName), BinaryData)
      return { IsSucesso: true, Mensagem: '' }
    }
  } catch {
    Mensagem = 'Não foi possível abrir o arquivo neste dispositivo.'
  }
  showMessage(Mensagem, 'Error')
  return { IsSucesso: false, Mensagem }
}

/** Fetches a stored document by its code and hands it over. */
export async function DownloadDocumento(CodigoDocumento: string) {
  const { Arquivo, Nome } = await callServer(GetDocumento, { CodigoDocumento })
  await DownloadArquivo(Arquivo, Nome)
}
