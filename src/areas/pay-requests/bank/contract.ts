import { withLoad } from '../../../app/filing/contract.ts'
import { begun, withBegun } from '../../../app/filing/starts.ts'
import { GetDadosBancariosServidorResponseRec } from '../../../records/people/bank.ts'
import { PostGravaRequerimentoRequestRec } from '../../../records/requests/request.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, Text } from '../../../runtime/record.ts'

export const DadosBancariosCheckRascunho = screen('DadosBancarios.DadosBancariosCheckRascunho', {})
export const CarregarRascunho = withBegun(
  DadosBancariosCheckRascunho.dataAction('Carregar', {
    ...reply,
    RequerimentoRascunho: PostGravaRequerimentoRequestRec,
    Solicitacoes: begun,
  }),
  ['ADSA2'],
)

export const DadosBancarios = withLoad(
  screen('DadosBancarios.DadosBancarios', { NumeroRequerimentoInput: Text, IsPreparacao: Bool }),
  'Carregar',
)
/** The accounts in use; a pensioner's come as such. */
export const CarregarDadosBancarios = withBegun(
  DadosBancarios.dataAction('CarregarDadosBancarios', {
    ...reply,
    ServidorFetch: GetDadosBancariosServidorResponseRec,
    PensionistaFetch: GetDadosBancariosServidorResponseRec,
    Solicitacoes: begun,
  }),
  ['ADSA2'],
)
