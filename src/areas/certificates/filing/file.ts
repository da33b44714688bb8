import { computed, reactive, watch } from 'vue'
import { readyToSend } from '../../../app/documents/chosen.ts'
import { online } from '../../../device/network.ts'
import { LocalAtestadoOCR } from '../../../records/local/certificates.ts'
import { isPdf } from '../files.ts'
import { EnviarArquivo, isAntigo } from './upload.ts'

/** Whose rows of the device's tables are meant. */
export type Own = () => { AtestadoId: number; GrMatricula: string; Rascunho: string }

/** The certificate's picture or PDF. It is kept on the device first, and goes to the server whenever there is a way. */
export function useCertificateFile(own: Own) {
  const arquivo = reactive(LocalAtestadoOCR.Rec())
  const envio = reactive({ busy: false, erro: '' })
  /** The file is on this device alone. */
  const falta = computed(() => Boolean(arquivo.Arquivo && !arquivo.URLArquivo))

  async function enviarArquivo() {
    const { Id, Arquivo, NomeArquivo } = arquivo
    Object.assign(envio, { busy: true, erro: '' })
    const type = isPdf(Arquivo) ? 'application/pdf' : 'image/jpeg'
    const { sucesso, MensagemErro } = await EnviarArquivo({ ...arquivo }, NomeArquivo, type, own().AtestadoId)
    // Another one may have taken its place.
    if (arquivo.Arquivo !== Arquivo) return
    if (sucesso) Object.assign(arquivo, await LocalAtestadoOCR.get(Id))
    Object.assign(envio, { busy: false, erro: MensagemErro })
  }
  watch(online, now => now && falta.value && !envio.busy && enviarArquivo())

  return {
    arquivo,
    envio,
    falta,
    enviarArquivo,
    isAntigo: () => isAntigo(arquivo),
    async enviarDeNovo() {
      arquivo.URLArquivo = ''
      await LocalAtestadoOCR.update({ ...arquivo })
      await enviarArquivo()
    },
    async lerArquivo() {
      const [row] = await LocalAtestadoOCR.query({ where: own() })
      Object.assign(arquivo, row ?? LocalAtestadoOCR.Rec())
      if (falta.value && online.value) void enviarArquivo()
    },
    async trocarArquivo(file: File) {
      const { Arquivo, filename } = await readyToSend(file)
      await LocalAtestadoOCR.deleteWhere({ where: own() })
      const row = LocalAtestadoOCR.Rec({ ...own(), Arquivo, NomeArquivo: filename })
      row.Id = await LocalAtestadoOCR.insert(row)
      Object.assign(arquivo, row)
      void enviarArquivo()
    },
  }
}
