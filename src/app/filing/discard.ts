import { ExcluirRascunhoRec } from '../../records/requests/request.ts'
import type { Screen } from '../../runtime/contract.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { refusal, useServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { ExcluirRascunho } from './contract.ts'

/** A screen's way to delete a draft: true when it is gone. What it says is said already. */
export function useDiscard(screen: Screen) {
  const call = useServer()
  return async (codigo: number) => {
    const outputs = await call(screen.uses(ExcluirRascunho), {
      TokenJWT: client.TokenJWT,
      Request: ExcluirRascunhoRec({
        CodigoRascunho: String(codigo),
        SistemaOrigem: 'MIRTAL',
        VinculoLogado: client.UserGrMatricula,
      }),
    })
    const reason = refusal(outputs)
    showMessage(reason || 'Rascunho excluído.', reason ? 'Error' : 'Success')
    return !reason
  }
}
