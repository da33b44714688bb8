import { withDocuments, withLoad } from '../../../app/filing/contract.ts'
import { begun, withBegun } from '../../../app/filing/starts.ts'
import { GetRequerimentoPesquisarDetalheResponseRec } from '../../../records/requests/filed.ts'
import { AnexoItemRec } from '../../../records/requests/files.ts'
import { PostGravaRequerimentoRequestRec } from '../../../records/requests/request.ts'
import { own, reply, screen } from '../../../runtime/contract.ts'
import { Bool, DateOnly, list, Text } from '../../../runtime/record.ts'
import { CargoComissaoRec, MotivoSubstituicaoRec, PeriodoPedidoRec } from './records.ts'

export const PagamentoSubstituicao = screen('PagamentoSubstituicao.PagamentoSubstituicao', {})
export const GetDadosInicio = withBegun(
  PagamentoSubstituicao.dataAction('GetDados', {
    ...reply,
    /** The administration has prepared the request. */
    TemPreparacao: Bool,
    /** The code of the one that goes on. */
    RascunhoCodigo: Text,
    Solicitacoes: begun,
  }),
  ['QXPAGSUB'],
)

export const PagamentoSubstituicaoPasso1 = screen('PagamentoSubstituicao.PagamentoSubstituicaoPasso1', {
  IsPreparacao: Bool,
  CodigoRequerimentoInput: Text,
})
/** The posts in which one may stand in, each with the ways in which that is paid. */
export const GetDadosCargos = PagamentoSubstituicaoPasso1.dataAction('GetDados', {
  ...reply,
  CargosComissao: list(CargoComissaoRec),
})

export const PagamentoSubstituicaoPasso2 = screen('PagamentoSubstituicao.PagamentoSubstituicaoPasso2', {})
export const GetDadosMotivos = PagamentoSubstituicaoPasso2.dataAction('GetDados', {
  ...reply,
  RequerimentoRascunho: PostGravaRequerimentoRequestRec,
  AnexosRascunho: list(AnexoItemRec),
  MotivoSubstituicaoOpcoes: list(MotivoSubstituicaoRec),
  /** The first and the last day that can be paid. */
  PrimeiroDia: own(DateOnly),
  UltimoDia: own(DateOnly),
  /** What is being paid already, or may be. */
  PeriodosPedidos: own(list(PeriodoPedidoRec)),
})

export const PagamentoSubstituicaoPasso3 = withLoad(
  screen('PagamentoSubstituicao.PagamentoSubstituicaoPasso3', {}),
  'getAnexos',
  { Response: own(GetRequerimentoPesquisarDetalheResponseRec) },
)
export const PagamentoSubstituicaoPasso4 = withDocuments(
  screen('PagamentoSubstituicao.PagamentoSubstituicaoPasso4', {}),
)
