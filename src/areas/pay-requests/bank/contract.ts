import { withLoad } from '../../../app/filing/contract.ts'
import { GetDadosBancariosServidorResponseRec } from '../../../records/people/bank.ts'
import { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { PostGravaRequerimentoRequestRec } from '../../../records/requests/request.ts'
import { own, reply, screen } from '../../../runtime/contract.ts'
import { Bool, LongInteger, list, starting, Text } from '../../../runtime/record.ts'

export const DadosBancariosCheckRascunho = screen('DadosBancarios.DadosBancariosCheckRascunho', {})
type Solicitacoes = ListaRequerimentoRestDTOItemRec[] | undefined
const rascunho = {
  ...reply,
  RequerimentoRascunho: PostGravaRequerimentoRequestRec,
  Solicitacoes: own(starting<Solicitacoes>(list(ListaRequerimentoRestDTOItemRec), undefined)),
}
export const CarregarRascunho = Object.assign(DadosBancariosCheckRascunho.dataAction('Carregar', rascunho), {
  complete({ Solicitacoes }: { Solicitacoes: Solicitacoes }) {
    if (!Solicitacoes) return import('./from-search.ts').then(({ unfinished }) => unfinished())
  },
})

export const DadosBancarios = withLoad(
  screen('DadosBancarios.DadosBancarios', { NumeroRequerimentoInput: Text, IsPreparacao: Bool }),
  'Carregar',
)
/** The accounts in use; a pensioner's come as such. */
export const CarregarDadosBancarios = DadosBancarios.dataAction('CarregarDadosBancarios', {
  ...reply,
  ServidorFetch: GetDadosBancariosServidorResponseRec,
  PensionistaFetch: GetDadosBancariosServidorResponseRec,
  /** A change that was sent and isn't decided yet. */
  CodigoEmAnalise: LongInteger,
})
