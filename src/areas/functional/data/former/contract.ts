import {
  GetFuncionalProvimentoCargoDetalheRestResponseRec,
  GetFuncionalProvimentoFuncaoDetalheRestResponseRec,
  GetFuncionalTempoServicoDetalheRestResponseRec,
} from '../../../../records/people/career.ts'
import { screen } from '../../../../runtime/contract.ts'
import { consultation, detail, dossier } from '../declared.ts'

export const MeusDadosFuncionaisExServidor = screen(
  'MeusDadosFuncionaisExServidor.MeusDadosFuncionaisExServidor',
  {},
)
export const CadastroFuncionalExServidor = screen(
  'MeusDadosFuncionaisExServidor.CadastroFuncionalExServidor',
  {},
)
export const [CargoEmpregoConsultaExServidor, CarregarCargoEmpregoExServidor] = consultation(
  'MeusDadosFuncionaisExServidor.CargoEmpregoConsultaExServidor',
)
export const [FuncaoConsultaExServidor, CarregarFuncaoExServidor] = consultation(
  'MeusDadosFuncionaisExServidor.FuncaoConsultaExServidor',
)
export const [InformacoesBasicasConsultaExServidor, CarregarInformacoesBasicasExServidor] = consultation(
  'MeusDadosFuncionaisExServidor.InformacoesBasicasConsultaExServidor',
)
export const [UnidadeGestaoPessoasConsultaExServidor, CarregarUnidadeGestaoPessoasExServidor] = consultation(
  'MeusDadosFuncionaisExServidor.UnidadeGestaoPessoasConsultaExServidor',
)
export const [ProvimentoCargoDetalheExServidor, CarregarProvimentoCargoExServidor] = detail(
  'MeusDadosFuncionaisExServidor.ProvimentoCargoDetalheExServidor',
  GetFuncionalProvimentoCargoDetalheRestResponseRec,
)
export const [ProvimentoFuncaoDetalheExServidor, CarregarProvimentoFuncaoExServidor] = detail(
  'MeusDadosFuncionaisExServidor.ProvimentoFuncaoDetalheExServidor',
  GetFuncionalProvimentoFuncaoDetalheRestResponseRec,
)
export const [TempoServicoDetalheExServidor, CarregarTempoServicoExServidor] = detail(
  'MeusDadosFuncionaisExServidor.TempoServicoDetalheExServidor',
  GetFuncionalTempoServicoDetalheRestResponseRec,
)
export const [DossieConsolidadoExServidor, CarregarDossieExServidor] = dossier(
  'MeusDadosFuncionaisExServidor.DossieConsolidadoExServidor',
)
