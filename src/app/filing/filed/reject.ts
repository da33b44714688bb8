import type { ListaMetadadoRestDTOItemRec } from '../../../records/requests/request.ts'
import type { Screen } from '../../../runtime/contract.ts'
import { type Change, useServer } from '../../../runtime/server.ts'
import { RejeitarRequerimento } from '../contract.ts'
import { dropUnsaved } from '../drafts/unsaved.ts'
import { CarregarSolicitacao } from '../requests.ts'
import { savedIn } from '../saved.ts'

/**
 * A screen's way to give up a request that was filed or came back. The metadata may hold the reason. Some kinds have an
 * operation of their own for it.
 */
export function useReject(screen: Screen) {
  const call = useServer()
  return async (
    codigo: number,
    MetadadoRestDTO: ListaMetadadoRestDTOItemRec[] = [],
    propria?: (change: Change) => Promise<unknown>,
  ) => {
    const Request = { CodigoRequerimento: String(codigo), MetadadoRestDTO }
    const change = {
      done: 'Você desistiu da solicitação.',
      sent: () => dropUnsaved(codigo),
      async alreadyDone() {
        const { Estado } = savedIn(await call(CarregarSolicitacao, { NumeroRequerimento: String(codigo) }))
        return Estado === 'CANCELADO' ? {} : undefined
      },
    }
    await (propria ? propria(change) : call(screen.uses(RejeitarRequerimento), { Request }, change))
  }
}
