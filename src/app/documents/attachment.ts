import { ref, shallowRef } from 'vue'
import { type AnexoItemRec, AnexoRec, ExcluirAnexoRec } from '../../records/requests/files.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { REFUSED, useServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { AnexarDocumento, AnexoRequerimento, ExcluirAnexo } from '../filing/contract.ts'
import type { RequestInHand } from '../filing/step.ts'
import { readyToSend } from './chosen.ts'

/** What the screen around an attachment hears of it, in this order. A handler that takes its time is waited for. */
export interface AttachmentEvents {
  onBeforeAction?: () => unknown
  onAfterAction?: (Sucesso: boolean) => unknown
  onUploadDocumentoConcluido?: (
    AnexosRequerimento: AnexoItemRec[],
    CodigoDocumentoInserido: string,
    AnexoJaAssociado: boolean,
  ) => unknown
  onExclusaoDocumentoConcluida?: (CodigoDocumentoExcluido: string) => unknown
}

/** Attaches documents to a request and removes them, and keeps its list of attachments. */
export function useAttachment(request: RequestInHand, events: AttachmentEvents = {}) {
  const call = useServer()
  const busy = ref(false)
  /** The file that got lost on its way: a photo can't always be taken again. */
  const unsent = shallowRef<File>()

  /** However the work ends, the screen around can go on. */
  async function process<T extends object, R>(work: () => Promise<T>, conclude: (outputs: T) => Promise<R>) {
    await events.onBeforeAction?.()
    busy.value = request.attaching = true
    try {
      let outputs: T | undefined
      try {
        outputs = await work()
      } finally {
        await events.onAfterAction?.(Boolean(outputs))
      }
      return await conclude(outputs)
    } finally {
      busy.value = request.attaching = false
    }
  }

  async function detach(CodigoAnexo: string) {
    const Request = ExcluirAnexoRec({
      CodigoRequerimento: String(request.code),
      CodigoAnexo,
      SistemaOrigem: 'MIRTAL',
      VinculoLogado: client.UserGrMatricula,
    })
    await call(AnexoRequerimento.uses(ExcluirAnexo), { Request }, {})
    request.anexos = request.anexos.filter(anexo => anexo.CodigoDocumentoAnexo !== CodigoAnexo)
    return {}
  }

  /**
   * `source` is a file of the device or the code of a stored document; gives the code of the attached one. What it
   * replaces goes first: should the new one get lost on its way, the place is seen to be empty, and nothing wrong is sent.
   */
  async function attach(TipoDocumento: string, source: File | string, replaced = '') {
    const [file, CodigoDocumento] = typeof source === 'string' ? [undefined, source] : [source, '']
    unsent.value = undefined
    const send = async () => {
      const Anexo = file ? await readyToSend(file) : AnexoRec()
      unsent.value = file
      // Only a request that the server knows can take documents.
      if (!request.code) await request.save()
      const put = async () => {
        if (replaced) await detach(replaced)
        const CodigoRequerimento = request.code
        return call(AnexarDocumento, { CodigoRequerimento, TipoDocumento, Anexo, CodigoDocumento }, {})
      }
      const reply = await put().catch(async fault => {
        // A draft that was deleted elsewhere begins anew.
        const before = request.code
        if (fault.name === REFUSED && request.isDraft) await request.save()
        if (request.code === before) throw fault
        return put()
      })
      unsent.value = undefined
      return reply
    }
    return process(send, async ({ AnexosRequerimento, CodigoDocumentoInserido, AnexoJaAssociado }) => {
      const isElsewhere = request.anexos.some(anexo => anexo.CodigoDocumentoAnexo === CodigoDocumentoInserido)
      request.anexos = AnexosRequerimento
      await events.onUploadDocumentoConcluido?.(AnexosRequerimento, CodigoDocumentoInserido, AnexoJaAssociado)
      if (!isElsewhere) return CodigoDocumentoInserido
      showMessage('Este documento já está na solicitação. Escolha outro.', 'Warning')
    })
  }

  async function remove(CodigoAnexo: string) {
    return process(
      () => detach(CodigoAnexo),
      async () => {
        await events.onExclusaoDocumentoConcluida?.(CodigoAnexo)
        return true
      },
    )
  }

  /** Removes all documents of these types but those in use. */
  async function removeOthers(types: readonly string[], used: readonly string[]) {
    for (const { CodigoTemplateGed, CodigoDocumentoAnexo } of request.anexos)
      if (CodigoDocumentoAnexo && types.includes(CodigoTemplateGed) && !used.includes(CodigoDocumentoAnexo))
        await remove(CodigoDocumentoAnexo)
  }

  return { busy, unsent, attach, remove, removeOthers }
}
