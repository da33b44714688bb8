import { computed, type Ref } from 'vue'
import { useAttachment } from '../../../app/documents/attachment.ts'
import type { RequestInHand } from '../../../app/filing/step.ts'
import kinds from './request-kinds.ts'

const types = kinds.QXCOREQU.documents.map(({ TipoDocumento }) => TipoDocumento)

/** The documents of the people in a list; `soltar` removes those of whoever is in it no longer. */
export function useDocumentos(request: RequestInHand, lista: Ref<{ Documento: string }[]>) {
  const usados = computed(() => lista.value.map(({ Documento }) => Documento).filter(Boolean))
  const { removeOthers } = useAttachment(request)
  return { usados, soltar: () => removeOthers(types, usados.value) }
}
