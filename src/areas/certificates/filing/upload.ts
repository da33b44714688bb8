import { LocalAtestadoOCR, type LocalAtestadoOCRRec } from '../../../records/local/certificates.ts'
import { wordsOf } from '../../../runtime/faults.ts'
import { callServer } from '../../../runtime/server.ts'
import { PostArquivoAtestado } from './contract.ts'

/** By content: the row of a photo that was replaced may have its key again. */
const underWay = new Map<string, Promise<{ sucesso: boolean; MensagemErro: string }>>()

/** Where the server keeps what this page has sent. */
const recebidos = new Set<string>()
/** The server may have dropped a file that it got before this page opened. */
export const isAntigo = ({ URLArquivo }: LocalAtestadoOCRRec) =>
  Boolean(URLArquivo) && !recebidos.has(URLArquivo)

/**
 * Sends a certificate's file, whose row then has where the server keeps it and what was read from it. The file stays on the
 * device, and goes on its way whatever the person does meanwhile; who asks again joins the first.
 */
export function EnviarArquivo(
  AtestadoLocalOCR: LocalAtestadoOCRRec,
  FileName: string,
  ContentType: string,
  IdAtestado: number,
) {
  const { Id, Arquivo } = AtestadoLocalOCR
  async function send() {
    try {
      const { Url, Ocr } = await callServer(PostArquivoAtestado, {
        Arquivo,
        NomeArquivo: FileName,
        ContentType,
        IdAtestado,
      })
      recebidos.add(Url.Arquivo)
      const row = await LocalAtestadoOCR.get(Id)
      // Another photo may have taken its place.
      if (row?.Arquivo === Arquivo)
        await LocalAtestadoOCR.update({
          ...row,
          URLArquivo: Url.Arquivo,
          BucketArquivo: Url.Bucket,
          Cid: Ocr.Cid,
          DataAtestado: Ocr.DataAtestado,
          DiasAfastamento: Ocr.DiasAfastamento,
          Especie: Ocr.Especie,
          TextoOCR: Ocr.TextoOCR,
          Conselho: Ocr.ProfissionalSaude.Conselho,
          Profissional: Ocr.ProfissionalSaude.Nome,
          RegistroConselho: Ocr.ProfissionalSaude.RegistroConselho,
          SiglaUFConselho: Ocr.ProfissionalSaude.SiglaUFConselho,
        })
      return { sucesso: true, MensagemErro: '' }
    } catch (fault) {
      return { sucesso: false, MensagemErro: wordsOf(fault) }
    } finally {
      underWay.delete(Arquivo)
    }
  }
  const sending = underWay.get(Arquivo) ?? send()
  underWay.set(Arquivo, sending)
  return sending
}
