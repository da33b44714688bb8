import { ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'
import { type Operation, own } from '../../runtime/contract.ts'
import { list, starting } from '../../runtime/record.ts'

type Solicitacoes = ListaRequerimentoRestDTOItemRec[] | undefined
/** What the person has begun or sent, for the output `Solicitacoes` of a start's load. */
export const begun = own(starting<Solicitacoes>(list(ListaRequerimentoRestDTOItemRec), undefined))

/** A start's load: where it says nothing of what was begun, the search of all requests tells it. */
/* @__NO_SIDE_EFFECTS__ */
export const withBegun = <O extends Operation>(load: O, kinds: string[]): O =>
  Object.assign(load, {
    complete({ Solicitacoes }: { Solicitacoes: Solicitacoes }) {
      if (!Solicitacoes) return import('./begun-from-search.ts').then(({ begunOf }) => begunOf(kinds))
    },
  })
