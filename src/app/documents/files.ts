import { openFile } from '../../device/files.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { ask, call } from '../../runtime/server.ts'
import { ConvertImagetoPDF, GetDocumento } from '../filing/contract.ts'
import { safeFileName } from '../text/text.ts'
import { shrunkPicture } from './pictures.ts'

/** Hands a file to the person. */
export async function DownloadArquivo(BinaryData: string, FileName: string) {
  try {
    await openFile(safeFileName(FileName), BinaryData)
    return { IsSucesso: true, Mensagem: '' }
  } catch {
    const Mensagem = 'Não foi possível abrir o arquivo neste dispositivo.'
    showMessage(Mensagem, 'Error')
    return { IsSucesso: false, Mensagem }
  }
}

/** Fetches a stored document by its code and hands it over. */
export async function DownloadDocumento(CodigoDocumento: string) {
  const { Arquivo, Nome } = await call(GetDocumento, { CodigoDocumento })
  await DownloadArquivo(Arquivo, Nome)
}

/** Turns a picture into a PDF of one page. */
export async function ConverterImagemPdf(FileImagem: string, FileNameOriginal: string) {
  const { Sucesso, MensagemErro, Pdf } = await ask(ConvertImagetoPDF, {
    Imagem: await shrunkPicture(await (await fetch(`data:;base64,${FileImagem}`)).blob()),
  })
  return {
    FilePDF: Pdf,
    IsSucesso: Sucesso,
    MensagemErro,
    FileNameNovo: Sucesso ? `${FileNameOriginal.replace(/\.[^.]*$/, '')}.pdf` : '',
  }
}
