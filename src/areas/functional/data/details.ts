import { formatDate } from '../../../app/text/formats.ts'
import type {
  GetFuncionalLicencaIncentivadaRestResponseRec,
  GetFuncionalProvimentoCargoDetalheRestResponseRec,
  GetFuncionalProvimentoFuncaoDetalheRestResponseRec,
  GetFuncionalReducaoJornadaRestResponseRec,
  GetFuncionalTempoServicoDetalheRestResponseRec,
} from '../../../records/people/career.ts'
import type { Grupo } from './views.ts'

const dias = ({ DataInicio, DataFim }: { DataInicio: string; DataFim: string }, aberto = 'Em vigor') => ({
  Início: formatDate(DataInicio),
  Término: formatDate(DataFim) || aberto,
})

export const doProvimentoCargo = ({
  Provimento,
  DadosEntrada,
  FormaEntrada,
  DadosVacancia,
}: GetFuncionalProvimentoCargoDetalheRestResponseRec): Grupo[] => [
  { dados: { Cargo: Provimento.Descricao, Órgão: Provimento.Orgao, ...dias(Provimento, 'Até hoje') } },
  {
    titulo: 'Entrada',
    dados: {
      Forma: FormaEntrada.Descricao,
      Nomeação: formatDate(DadosEntrada.DataNomeacao),
      Posse: formatDate(DadosEntrada.DataPosse),
      Ato: DadosEntrada.DiplomaLegal,
      Publicação: formatDate(DadosEntrada.DataPublicacao),
    },
  },
  ...(DadosVacancia.DataVacancia
    ? [
        {
          titulo: 'Vacância',
          dados: {
            Forma: DadosVacancia.FormaSaida.Descricao,
            Data: formatDate(DadosVacancia.DataVacancia),
            Ato: DadosVacancia.DiplomaLegal,
          },
        },
      ]
    : []),
]

export const doProvimentoFuncao = ({
  Provimento: { Funcao, ...Provimento },
  DiplomaLegal,
  DataPublicacao,
}: GetFuncionalProvimentoFuncaoDetalheRestResponseRec): Grupo[] => [
  {
    dados: {
      Função: Funcao.Denominacao,
      Código: Funcao.Codigo,
      Tipo: Funcao.Descricao,
      Unidade: Funcao.UorgExercicio,
      ...dias(Provimento, 'Até hoje'),
      Ato: DiplomaLegal,
      Publicação: formatDate(DataPublicacao),
    },
  },
]

export const doTempoServico = ({
  Periodo,
  Dias,
  Finalidade,
  DiplomaLegal,
}: GetFuncionalTempoServicoDetalheRestResponseRec): Grupo[] => [
  {
    dados: {
      Atividade: Periodo.Descricao,
      Onde: Periodo.Orgao,
      ...dias(Periodo),
      'Dias averbados': Dias.toLocaleString('pt-BR'),
      'Vale para': Finalidade,
      Ato: DiplomaLegal,
    },
  },
]

export const daLicencaIncentivada = (licenca: GetFuncionalLicencaIncentivadaRestResponseRec): Grupo[] => [
  { dados: { ...dias(licenca), Incentivo: licenca.Incentivo, Ato: licenca.DiplomaLegal } },
]

export const daReducaoJornada = (reducao: GetFuncionalReducaoJornadaRestResponseRec): Grupo[] => [
  {
    dados: {
      'Jornada anterior': reducao.JornadaAnterior,
      'Jornada reduzida': reducao.JornadaReduzida,
      ...dias(reducao),
      Ato: reducao.DiplomaLegal,
    },
  },
]
