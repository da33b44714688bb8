import {
  GetFuncionalLicencaIncentivadaRestResponseRec,
  GetFuncionalProvimentoCargoDetalheRestResponseRec,
  GetFuncionalProvimentoFuncaoDetalheRestResponseRec,
  GetFuncionalReducaoJornadaRestResponseRec,
  GetFuncionalTempoServicoDetalheRestResponseRec,
} from '../../../records/people/career.ts'
import { screen } from '../../../runtime/contract.ts'
import { consultation, detail, dossier } from './declared.ts'

export const MeusDadosFuncionais = screen('MeusDadosFuncionais.MeusDadosFuncionais', {})
export const CadastroFuncional = screen('MeusDadosFuncionais.CadastroFuncional', {})

export const [CargoEmpregoConsulta, CarregarCargoEmprego] = consultation(
  'MeusDadosFuncionais.CargoEmpregoConsulta',
)
export const [FuncaoConsulta, CarregarFuncao] = consultation('MeusDadosFuncionais.FuncaoConsulta')
export const [InformacoesBasicasConsulta, CarregarInformacoesBasicas] = consultation(
  'MeusDadosFuncionais.InformacoesBasicasConsulta',
)
export const [UnidadeGestaoPessoasConsulta, CarregarUnidadeGestaoPessoas] = consultation(
  'MeusDadosFuncionais.UnidadeGestaoPessoasConsulta',
)
export const [UnidadePagadoraConsulta, CarregarUnidadePagadora] = consultation(
  'MeusDadosFuncionais.UnidadePagadoraConsulta',
)
export const [OrgaoOrigemRequisitante, CarregarOrgaoOrigemRequisitante] = consultation(
  'MeusDadosFuncionais.OrgaoOrigemRequisitante',
)
export const [ContaPagamentoConsulta, CarregarContaPagamento] = consultation(
  'MeusDadosFuncionais.ContaPagamentoConsulta',
)
export const [CarteiraTrabalhoConsulta, CarregarCarteiraTrabalho] = consultation(
  'MeusDadosFuncionais.CarteiraTrabalhoConsulta',
)
export const [FgtsConsulta, CarregarFgts] = consultation('MeusDadosFuncionais.FgtsConsulta')
export const [FormacaoTitulacaoConsulta, CarregarFormacaoTitulacao] = consultation(
  'MeusDadosFuncionais.FormacaoTitulacaoConsulta',
)
export const [ValeAlimentacaoRefeicaoConsulta, CarregarValeAlimentacaoRefeicao] = consultation(
  'MeusDadosFuncionais.ValeAlimentacaoRefeicaoConsulta',
)
export const [SituacaoProgramaGestao, CarregarSituacaoProgramaGestao] = consultation(
  'MeusDadosFuncionais.SituacaoProgramaGestao',
)

export const [ProvimentoCargoDetalhe, CarregarProvimentoCargo] = detail(
  'MeusDadosFuncionais.ProvimentoCargoDetalhe',
  GetFuncionalProvimentoCargoDetalheRestResponseRec,
)
export const [ProvimentoFuncaoDetalhe, CarregarProvimentoFuncao] = detail(
  'MeusDadosFuncionais.ProvimentoFuncaoDetalhe',
  GetFuncionalProvimentoFuncaoDetalheRestResponseRec,
)
export const [TempoServicoDetalhe, CarregarTempoServico] = detail(
  'MeusDadosFuncionais.TempoServicoDetalhe',
  GetFuncionalTempoServicoDetalheRestResponseRec,
)
export const [LicencaIncentivadaDetalhe, CarregarLicencaIncentivada] = detail(
  'MeusDadosFuncionais.LicencaIncentivadaDetalhe',
  GetFuncionalLicencaIncentivadaRestResponseRec,
)
export const [ReducaoJornadaTrabalhoDetalhe, CarregarReducaoJornada] = detail(
  'MeusDadosFuncionais.ReducaoJornadaTrabalhoDetalhe',
  GetFuncionalReducaoJornadaRestResponseRec,
)

export const [DossieConsolidado, CarregarDossie] = dossier('MeusDadosFuncionais.DossieConsolidado')
