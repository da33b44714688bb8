import { ref, shallowRef } from 'vue'
import { type AnexoItemRec, AnexoRec, ExcluirAnexoRec } from '../../records/requests/files.ts'
import { REFUSED, type Screen } from '../../runtime/contract.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { ifRefused, useServer } from '../../runtime/server.ts'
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

/**
 * Attaches documents to a request and removes them, and keeps its list of attachments. `screen` is the one that removes them
 * at its own address.
 */
export function useAttachment(
  request: RequestInHand,
  events: AttachmentEvents = {},
  screen: Screen = AnexoRequerimento,
) {
  const call = useServer()
  /** What is being done, in words; empty while there is nothing. */
  const busy = ref('')
  /** The file that got lost on its way: a photo can't always be taken again. */
  const unsent = shallowRef<File>()

  /** However the work ends, the screen around can go on. */
  async function process<T extends object, R>(
    words: string,
    work: () => Promise<T>,
    conclude: (outputs: T) => Promise<R>,
  ) {
    await events.onBeforeAction?.()
    busy.value = words
    request.attaching = true
    try {
      let outputs: T | undefined
      try {
        outputs = await work()
      } finally {
        await events.onAfterAction?.(Boolean(outputs))
      }
      return await conclude(outputs)
    } finally {
      busy.value = ''
      request.attaching = false
    }
  }

  function detach(CodigoAnexo: string) {
    const Request = ExcluirAnexoRec({
      CodigoRequerimento: String(request.code),
      CodigoAnexo,
      SistemaOrigem: 'MIRTAL',
      VinculoLogado: client.UserGrMatricula,
    })
    return call(screen.uses(ExcluirAnexo), { Request }, {})
  }

  /**
   * `source` is a file of the device or the code of a stored document; gives the code of the attached one. What it
   * replaces goes once it has come, and not before.
   */
  async function attach(TipoDocumento: string, source: File | string, replaced = '') {
    const [file, CodigoDocumento] = typeof source === 'string' ? [undefined, source] : [source, '']
    unsent.value = undefined
    const stood = request.anexos.map(({ CodigoDocumentoAnexo }) => CodigoDocumentoAnexo)
    /** What goes for this one: nothing where it stood before, in this place or another. */
    const goneFor = (inserted: string) => (replaced && !stood.includes(inserted) ? replaced : undefined)
    async function replace(inserted: string) {
      const old = goneFor(inserted)
      // Where the old one has to stay, the new one goes again.
      if (old) await detach(old).catch(ifRefused(() => detach(inserted).catch(() => {})))
    }
    const send = async () => {
      const Anexo = file ? await readyToSend(file) : AnexoRec()
      unsent.value = file
      // Only a request that the server knows can take documents.
      if (!request.code) await request.save()
      const put = () =>
        call(
          AnexarDocumento,
          { CodigoRequerimento: request.code, TipoDocumento, Anexo, CodigoDocumento },
          { sent: ({ CodigoDocumentoInserido }) => replace(CodigoDocumentoInserido) },
        )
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
    return process(
      'Enviando…',
      send,
      async ({ AnexosRequerimento, CodigoDocumentoInserido, AnexoJaAssociado }) => {
        const old = goneFor(CodigoDocumentoInserido)
        request.anexos = AnexosRequerimento.filter(anexo => anexo.CodigoDocumentoAnexo !== old)
        await events.onUploadDocumentoConcluido?.(request.anexos, CodigoDocumentoInserido, AnexoJaAssociado)
        if (CodigoDocumentoInserido === replaced || !stood.includes(CodigoDocumentoInserido))
          return CodigoDocumentoInserido
        showMessage('Este documento já está na solicitação. Escolha outro.', 'Warning')
      },
    )
  }

  async function remove(CodigoAnexo: string) {
    return process(
      'Excluindo…',
      async () => {
        await detach(CodigoAnexo)
        request.anexos = request.anexos.filter(anexo => anexo.CodigoDocumentoAnexo !== CodigoAnexo)
        return {}
      },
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
