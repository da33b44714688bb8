import { formatDate } from '../../../app/text/formats.ts'
import type { ContaPagamentoRec } from '../../../records/people/bank.ts'
import type { GetFuncionalRestResponseRec } from '../../../records/people/functional.ts'

/** Facts under a heading, each with its label. */
export interface Grupo {
  titulo?: string
  dados: Record<string, string>
}
/** One part of the functional data, which a screen of its own shows. */
export interface Vista {
  titulo: string
  evento: string
  grupos: (dados: GetFuncionalRestResponseRec) => Grupo[]
  /** What stands there when the link has nothing of it. */
  vazio?: string
  /** Where somebody who finds an error has it mended. */
  corrigir?: { tela: string; texto: string }
}

type Unidade = GetFuncionalRestResponseRec['UnidadePagadora']
const unidade = ({ Codigo, Sigla, Nome, Orgao }: Unidade) => ({
  dados: { Unidade: Nome, Sigla, Código: Codigo, Órgão: Orgao },
})
const conta = ({ BancoAgencia, NumeroConta, TipoConta, DataOpcao }: ContaPagamentoRec, quando: string) => ({
  dados: {
    'Banco e agência': BancoAgencia,
    Conta: NumeroConta,
    Tipo: TipoConta,
    [quando]: formatDate(DataOpcao),
  },
})
const outrosDados = (texto: string) => ({ tela: 'OutrosDadosCadastoCorrecao', texto })

export const vistas = {
  CargoEmpregoConsulta: {
    titulo: 'Cargo ou emprego',
    evento: 'consultar_cargo_emprego',
    grupos: ({ CargoEmprego: cargo, DadosEntrada, DadosVacancia, RegimeJuridicoCargo }) => [
      {
        dados: {
          Cargo: cargo.Denominacao,
          Código: cargo.Codigo,
          ...(cargo.Classe && { 'Classe e padrão': `${cargo.Classe}, padrão ${cargo.Padrao}` }),
          Jornada: cargo.JornadaSemanal,
          'Regime jurídico': RegimeJuridicoCargo.Descricao,
          Desde: formatDate(DadosEntrada.DataPosse),
          ...(DadosVacancia.DataVacancia && { Até: formatDate(DadosVacancia.DataVacancia) }),
        },
      },
    ],
  },
  FuncaoConsulta: {
    titulo: 'Função',
    evento: 'consultar_funcao',
    grupos: () => [],
    vazio: 'Nenhuma função neste vínculo',
    corrigir: { tela: 'CadastroFuncaoPasso1', texto: 'Cadastrar função' },
  },
  InformacoesBasicasConsulta: {
    titulo: 'Informações básicas',
    evento: 'consultar_informacoes_basicas',
    grupos: ({ DadosBasicos: dados, situacaoFuncional, RegimeJuridico }) => [
      {
        dados: {
          Nome: dados.Nome,
          Matrícula: dados.Matricula,
          Situação: situacaoFuncional.descricao,
          Órgão: dados.Orgao.Nome,
          Unidade: dados.Unidade.Nome,
          'Ingresso no órgão': formatDate(dados.DataIngressoOrgao),
          'Ingresso no serviço público': formatDate(dados.DataIngressoServicoPublico),
          'Regime jurídico': RegimeJuridico.Descricao,
        },
      },
    ],
    corrigir: outrosDados('Pedir correção'),
  },
  UnidadeGestaoPessoasConsulta: {
    titulo: 'Unidade de gestão de pessoas',
    evento: 'consultar_unidade_gestao_pessoas',
    grupos: ({ UnidadeGestaoPessoas }) => [unidade(UnidadeGestaoPessoas)],
  },
  UnidadePagadoraConsulta: {
    titulo: 'Unidade pagadora',
    evento: 'consultar_unidade_pagadora',
    grupos: ({ UnidadePagadora }) => [unidade(UnidadePagadora)],
  },
  OrgaoOrigemRequisitante: {
    titulo: 'Órgãos de origem e requisitante',
    evento: 'consultar_orgao_origem_requisitante',
    grupos: ({ OrgaoRequisitante: { CodigoOrgaoOrigem, CodigoOrgaoRequisitante } }) =>
      CodigoOrgaoRequisitante
        ? [{ dados: { 'Órgão de origem': CodigoOrgaoOrigem, 'Órgão requisitante': CodigoOrgaoRequisitante } }]
        : [],
    vazio: 'Você trabalha no seu próprio órgão',
  },
  ContaPagamentoConsulta: {
    titulo: 'Conta para pagamento',
    evento: 'consultar_conta_pagamento',
    grupos: ({ ContaPagamento, ProximaContaPagamento }) => [
      conta(ContaPagamento, 'Desde'),
      ...(ProximaContaPagamento.NumeroConta
        ? [{ titulo: 'Próxima conta', ...conta(ProximaContaPagamento, 'A partir de') }]
        : []),
    ],
    corrigir: { tela: 'DadosBancariosCheckRascunho', texto: 'Alterar conta' },
  },
  CarteiraTrabalhoConsulta: {
    titulo: 'Carteira de trabalho',
    evento: 'consultar_carteira_trabalho',
    grupos: ({ CarteiraTrabalho: { Numero, Serie, Uf } }) => [
      { dados: { Número: Numero, Série: Serie, Estado: Uf } },
    ],
  },
  FgtsConsulta: {
    titulo: 'FGTS',
    evento: 'consultar_fgts',
    grupos: ({ Fgts: { DataOpcao, Banco, Conta } }) =>
      DataOpcao ? [{ dados: { 'Data da opção': formatDate(DataOpcao), Banco, Conta } }] : [],
    vazio: 'Este vínculo não tem fundo de garantia',
  },
  FormacaoTitulacaoConsulta: {
    titulo: 'Formação e titulação',
    evento: 'consultar_formacao_titulacao',
    grupos: ({ Formacao: { Escolaridade, Titulacao } }) => [
      { dados: { Escolaridade, Titulação: Titulacao } },
    ],
    corrigir: outrosDados('Corrigir formação'),
  },
  ValeAlimentacaoRefeicaoConsulta: {
    titulo: 'Auxílio-alimentação ou refeição',
    evento: 'consultar_vale_alimentacao_refeicao',
    grupos: ({ ValesAlimentacaoRefeicao: vales }) =>
      vales.map(({ Tipo, DataInicio, DataTermino, DataTerminio }) => ({
        titulo: Tipo,
        dados: {
          Início: formatDate(DataInicio),
          Término: formatDate(DataTermino || DataTerminio) || 'Em vigor',
        },
      })),
    vazio: 'Nenhum auxílio neste vínculo',
  },
  SituacaoProgramaGestao: {
    titulo: 'Programa de gestão',
    evento: 'consultar_programa_gestao',
    grupos: ({ ProgramaGestao: { Situacao, Modalidade, DataInicio } }) => [
      {
        dados: {
          Situação: Situacao,
          ...(Modalidade && { Modalidade, Desde: formatDate(DataInicio) }),
        },
      },
    ],
  },
} satisfies Record<string, Vista>
