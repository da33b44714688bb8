import { ExcluirRascunhoRec } from '../../records/requests/request.ts'
import type { Screen } from '../../runtime/contract.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { useServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { ExcluirRascunho } from './contract.ts'
import { dropUnsaved } from './unsaved.ts'

/** A screen's way to delete a draft. */
export function useDiscard(screen: Screen) {
  const call = useServer()
  return async (codigo: number) => {
    await call(screen.uses(ExcluirRascunho), {
      Request: ExcluirRascunhoRec({
        CodigoRascunho: String(codigo),
        SistemaOrigem: 'MIRTAL',
        VinculoLogado: client.UserGrMatricula,
      }),
    })
    dropUnsaved(codigo)
    showMessage('Rascunho excluído.', 'Success')
  }
}
