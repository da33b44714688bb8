import { withLoad } from '../../../app/filing/contract.ts'
import { begun, withBegun } from '../../../app/filing/starts.ts'
import { PostGravaRequerimentoRequestRec } from '../../../records/requests/request.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { list, Text } from '../../../runtime/record.ts'
import { LaudoPrioridadePagamentoRec } from './records.ts'

const request = { CodigoRequerimento: Text }

export const PrioridadePagamentoInicio = screen('PrioridadePagamento.PrioridadePagamentoInicio', {})
export const GetDados = withBegun(
  PrioridadePagamentoInicio.dataAction('GetDados', {
    ...reply,
    RequerimentoRascunho: PostGravaRequerimentoRequestRec,
    Solicitacoes: begun,
  }),
  ['QXPRIOPAGEXANT'],
)

export const PrioridadePagamentoPasso1 = screen('PrioridadePagamento.PrioridadePagamentoPasso1', request)
export const CarregarTipos = PrioridadePagamentoPasso1.dataAction('Carregar', {
  ...reply,
  TiposPrioridade: list(Text),
})

export const PrioridadePagamentoPasso2 = screen('PrioridadePagamento.PrioridadePagamentoPasso2', request)
export const CarregarLaudos = PrioridadePagamentoPasso2.dataAction('Carregar', {
  ...reply,
  /** The medical reports on record, one a year, the newest first. */
  LaudosPorAno: list(LaudoPrioridadePagamentoRec),
})

export const PrioridadePagamentoPasso3 = withLoad(
  screen('PrioridadePagamento.PrioridadePagamentoPasso3', request),
  'Carregar',
)
