import { ExcluirRascunhoRec } from '../../../records/requests/request.ts'
import type { Screen } from '../../../runtime/contract.ts'
import { useServer } from '../../../runtime/server.ts'
import { client } from '../../client.ts'
import { ExcluirRascunho } from '../contract.ts'
import { forgetSavedHere } from './saved-here.ts'
import { dropUnsaved } from './unsaved.ts'

/** A screen's way to delete a draft; without a text the person needn't hear of it. */
export function useDiscard(screen: Screen, said = 'Rascunho excluído.') {
  const call = useServer()
  return async (codigo: number) => {
    const Request = ExcluirRascunhoRec({
      CodigoRascunho: String(codigo),
      SistemaOrigem: 'MIRTAL',
      VinculoLogado: client.UserGrMatricula,
    })
    await call(screen.uses(ExcluirRascunho), { Request }, { done: said, sent: () => dropUnsaved(codigo) })
    forgetSavedHere(codigo)
  }
}
