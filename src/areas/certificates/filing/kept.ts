import { nextTick, reactive, watch } from 'vue'
import { LocalAtestado, LocalAtestadoDeclaracaoMedica } from '../../../records/local/certificates.ts'

/** What is typed into a certificate, with the proof of an incapacity to move about: the device stores every change at once. */
export function useKeptCertificate() {
  const atestado = reactive(LocalAtestado.Rec())
  const comprovante = reactive(LocalAtestadoDeclaracaoMedica.Rec())

  // One write after the other: the first gives the row its key.
  let writing: Promise<unknown> = Promise.resolve()
  function gravar() {
    writing = writing
      .catch(() => {})
      .then(async () => {
        const row = { ...atestado, Alterado: true }
        if (atestado.Id) await LocalAtestado.update(row)
        else atestado.Id = await LocalAtestado.insert(row)
      })
    return writing
  }
  let stop = () => {}

  return {
    atestado,
    comprovante,
    /** Takes up a row; what changes from then on is stored. */
    async assumir(row: Partial<typeof atestado>) {
      stop()
      Object.assign(atestado, LocalAtestado.Rec(row))
      const where = { LocalAtestadoId: atestado.Id }
      const [proof] = atestado.Id ? await LocalAtestadoDeclaracaoMedica.query({ where }) : []
      Object.assign(comprovante, proof ?? LocalAtestadoDeclaracaoMedica.Rec())
      stop = watch(() => {
        const { Id, ...said } = atestado
        return said
      }, gravar)
    },
    /** All that was typed is stored. */
    async gravado() {
      await nextTick()
      await writing
    },
    largar: () => stop(),
    async guardarComprovante(base64: string, extensao: string) {
      if (!atestado.Id) await gravar()
      await LocalAtestadoDeclaracaoMedica.deleteWhere({ where: { LocalAtestadoId: atestado.Id } })
      const row = { LocalAtestadoId: atestado.Id, IncapacidLocomocaoArquivo: base64 }
      Object.assign(comprovante, row, { Id: await LocalAtestadoDeclaracaoMedica.insert(row) })
      atestado.IncapacidLocomocaoNomeArq = `arquivo_declaracao_temp.${extensao}`
    },
  }
}
