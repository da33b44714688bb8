import { SolicitacoesConsulta } from '../../app/filing/screens.ts'
import { ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'
import { reply, screen } from '../../runtime/contract.ts'
import { DateOnly, LongInteger, list } from '../../runtime/record.ts'
import {
  RequerimentoObterQuantidadeSituacaoRec,
  RequerimentoQXINGRESSORec,
  SolicitacoesBadgeNovoRecord,
  TiposServicosFuncionalidadesCategoriasServicosFuncionalidadesRecord,
} from './records.ts'

/** How many requests wait for the person: drafts, prepared ones and those that came back. */
const quantidade = { QuantidadeIconeGestor: LongInteger }

export const CarregarSolicitacoes = SolicitacoesConsulta.dataAction('Carregar', {
  ...reply,
  ListaRequerimentos: list(ListaRequerimentoRestDTOItemRec),
  ListaRequerimentoQXINGRESSO: list(RequerimentoQXINGRESSORec),
  Quantidades: list(RequerimentoObterQuantidadeSituacaoRec),
})
export const ContarNaConsulta = SolicitacoesConsulta.dataAction(
  'CarregarQuantidadePreparacaoCorrecao',
  quantidade,
)
export const GetTiposServicosFuncionalidades = SolicitacoesConsulta.dataSet(
  'GetTiposServicosFuncionalidades',
  TiposServicosFuncionalidadesCategoriasServicosFuncionalidadesRecord,
)
export const CalculaPeriodoAtual = SolicitacoesConsulta.serverAction(
  'CalculaPeriodoAtual',
  {},
  { PeriodoInicio: DateOnly, PeriodoFim: DateOnly },
)

export const TodasSolicitacoes = screen('Solicitacoes.TodasSolicitacoes', {})
export const GetSolicitacoes = TodasSolicitacoes.dataSet('GetSolicitacoes', SolicitacoesBadgeNovoRecord)
export const ContarNoCatalogo = TodasSolicitacoes.dataAction(
  'CarregarQuantidadePreparacaoCorrecao',
  quantidade,
)
