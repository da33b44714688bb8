import { SolicitacoesConsulta } from '../../app/filing/screens.ts'
import { screen } from '../../runtime/contract.ts'
import { DateOnly, LongInteger } from '../../runtime/record.ts'
import {
  SolicitacoesBadgeNovoRecord,
  TiposServicosFuncionalidadesCategoriasServicosFuncionalidadesRecord,
} from './records.ts'

/** How many requests wait for the person: drafts, prepared ones and those that came back. */
const quantidade = { QuantidadeIconeGestor: LongInteger }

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
