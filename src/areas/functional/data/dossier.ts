import { formatDate } from '../../../app/text/formats.ts'
import { linkTo } from '../../../runtime/navigation.ts'
import type {
  LicencaIncentivadaDetalhe,
  ReducaoJornadaTrabalhoDetalhe,
  TempoServicoDetalhe,
} from './contract.ts'
import { periodo } from './periods.ts'
import type { DossieConsolidadoRec } from './records.ts'

export interface Ficha {
  titulo: string
  dados: Record<string, string>
  /** Where it stands in full. */
  to?: string
}
interface Secao {
  titulo: string
  itens: Ficha[]
}
/** The details that a flow has. */
export interface Detalhes {
  tempoServico: typeof TempoServicoDetalhe
  licencaIncentivada?: typeof LicencaIncentivadaDetalhe
  reducaoJornada?: typeof ReducaoJornadaTrabalhoDetalhe
}

const numero = (dias: number) => dias.toLocaleString('pt-BR')

/** The dossier in the sections that have something. */
export const secoesDe = (dossie: DossieConsolidadoRec, detalhes: Detalhes): Secao[] =>
  [
    {
      titulo: 'Tempo de serviço averbado',
      itens: [
        ...dossie.TempoServico.TemposServico.map(tempo => ({
          titulo: tempo.Descricao,
          dados: { Onde: tempo.Orgao, Período: periodo(tempo) },
          to: linkTo(detalhes.tempoServico, { Id: tempo.Id }),
        })),
        ...(dossie.TempoServico.TotalDiasAverbados
          ? [{ titulo: 'Total', dados: { 'Dias averbados': numero(dossie.TempoServico.TotalDiasAverbados) } }]
          : []),
      ],
    },
    {
      titulo: 'Adicional por tempo de serviço',
      itens: dossie.AdicionalTempoServico.Percentual
        ? [
            {
              titulo: 'Anuênio',
              dados: {
                Percentual: dossie.AdicionalTempoServico.Percentual,
                'Concedido em': dossie.AdicionalTempoServico.MesConcessaoAnuenio,
              },
            },
          ]
        : [],
    },
    {
      titulo: 'Licença-prêmio',
      itens: dossie.LicencaPremio.LicencasPremio.map(licenca => ({
        titulo: periodo({ DataInicio: licenca.DataInicioAquisitivo, DataFim: licenca.DataFimAquisitivo }),
        dados: {
          'Dias adquiridos': numero(licenca.DiasAdquiridos),
          'Dias usados': numero(licenca.DiasUsufruidos),
        },
      })),
    },
    {
      titulo: 'Licença incentivada',
      itens: dossie.LicencasIncentivadas.map(licenca => ({
        titulo: periodo(licenca),
        dados: { Incentivo: licenca.Incentivo, Ato: licenca.DiplomaLegal },
        to: detalhes.licencaIncentivada && linkTo(detalhes.licencaIncentivada, { Id: licenca.Id }),
      })),
    },
    {
      titulo: 'Redução de jornada',
      itens: dossie.ReducoesJornada.map(reducao => ({
        titulo: periodo(reducao),
        dados: {
          Jornada: `${reducao.JornadaAnterior} → ${reducao.JornadaReduzida}`,
          Ato: reducao.DiplomaLegal,
        },
        to: detalhes.reducaoJornada && linkTo(detalhes.reducaoJornada, { Id: reducao.Id }),
      })),
    },
    {
      titulo: 'Mudanças funcionais',
      itens: dossie.ModificacoesFuncionais.map(({ DiplomaLegal, Ocorrencia, SituacaoFuncionalAnterior }) => ({
        titulo: Ocorrencia.Grupo,
        dados: {
          Data: formatDate(Ocorrencia.Data),
          'Situação anterior': SituacaoFuncionalAnterior,
          Ato: [DiplomaLegal.Descricao, DiplomaLegal.Numero].filter(Boolean).join(' nº '),
        },
      })),
    },
    {
      titulo: 'Regimes jurídicos',
      itens: dossie.RegimesJuridicos.map(({ Regime, ...dias }) => ({
        titulo: Regime.Descricao,
        dados: { Período: periodo(dias) },
      })),
    },
    {
      titulo: 'Cargos de origem',
      itens: dossie.CargosOriginarios.map(({ Cargo, Orgao, ...dias }) => ({
        titulo: Cargo,
        dados: { Órgão: Orgao, Período: periodo(dias) },
      })),
    },
    {
      titulo: 'Redistribuição ou reforma',
      itens: dossie.RedistribuicaoReforma.ReferenciaAtual
        ? [
            {
              titulo: dossie.RedistribuicaoReforma.ReferenciaAtual,
              dados: { 'Referência anterior': dossie.RedistribuicaoReforma.ReferenciaAnterior },
            },
          ]
        : [],
    },
    {
      titulo: 'Suspensões de pagamento',
      itens: dossie.SuspensoesPagamento.map(({ MesAno, Situacao, IndicadorSuspensao }) => ({
        titulo: MesAno,
        dados: { Situação: Situacao, 'Pagamento suspenso': IndicadorSuspensao },
      })),
    },
  ].filter(({ itens }) => itens.length)
