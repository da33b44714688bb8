import { daysAfter, daysBetween, inYears } from '../../../src/app/text/days.ts'
import { DossieConsolidadoRec } from '../../../src/areas/functional/data/records.ts'
import { ProvimentosCargoItemRec } from '../../../src/records/people/career.ts'
import { ownerOf } from '../../people/colleagues.ts'
import { linkFactsOf, RETIRED } from '../../people/link-facts.ts'
import type { Link } from '../../people/people.ts'

const moved = (date: string, years: number, days = 0) => daysAfter(inYears(date, years), days)
const daysFrom = (start: string, end: string) => daysBetween(start, end) + 1

/** What a link's dossier tells; it hangs on the day of entry alone, so that all dates agree. */
export function historyOf(link: Link) {
  const { since } = linkFactsOf(link)
  // Who entered before the reform of 1997 has earned premium leave.
  const veteran = since < '1997-01-01'
  // What somebody did before the public service counts once, under the link by which they came into it.
  const isFirst = ownerOf(link.registration)?.links[0] === link
  const earlier =
    link.status === 'Estagiário' || !isFirst
      ? []
      : [
          { what: 'Contribuição ao regime geral', where: 'Comércio Horizonte Ltda.', from: -4, to: -2 },
          { what: 'Serviço municipal', where: 'Prefeitura de Serra Azul', from: -2, to: 0 },
        ].map(({ what, where, from, to }, at) => {
          const DataInicio = moved(since, from)
          const DataFim = moved(since, to, -1)
          const period = ProvimentosCargoItemRec({
            Id: at + 1,
            Descricao: what,
            Orgao: where,
            DataInicio,
            DataFim,
          })
          return { ...period, days: daysFrom(DataInicio, DataFim) }
        })
  const dossier = DossieConsolidadoRec({
    TempoServico: {
      TemposServico: earlier.map(({ days: _, ...period }) => period),
      TotalDiasAverbados: earlier.reduce((sum, { days }) => sum + days, 0),
    },
    AdicionalTempoServico: veteran
      ? {
          MesConcessaoAnuenio: `${since.slice(5, 7)}/1996`,
          Percentual: `${1996 - Number(since.slice(0, 4))}%`,
        }
      : undefined,
    LicencaPremio: {
      LicencasPremio: veteran
        ? [
            {
              DataInicioAquisitivo: since,
              DataFimAquisitivo: moved(since, 5, -1),
              DiasAdquiridos: 90,
              DiasUsufruidos: 30,
            },
          ]
        : [],
    },
    LicencasIncentivadas:
      since < '2010-01-01' && !['Estagiário', 'Aposentado'].includes(link.status)
        ? [
            {
              Id: 1,
              DataInicio: '2012-03-01',
              DataFim: '2015-02-28',
              Incentivo: 'Seis vezes a remuneração, pagos no início',
              DiplomaLegal: 'Portaria nº 51/2012',
            },
          ]
        : [],
    ReducoesJornada:
      link.status === 'Ativo' && since < '2020-01-01' && !link.hours && !link.onLoanFrom
        ? [
            {
              Id: 1,
              DataInicio: '2020-08-01',
              DataFim: '2021-07-31',
              JornadaAnterior: '40 horas',
              JornadaReduzida: '30 horas',
              DiplomaLegal: 'Portaria nº 212/2020',
            },
          ]
        : [],
    ModificacoesFuncionais:
      link.status === 'Aposentado'
        ? [
            {
              DiplomaLegal: { Data: RETIRED, Descricao: 'Portaria', Numero: `64/${RETIRED.slice(0, 4)}` },
              Ocorrencia: { Data: RETIRED, Grupo: 'Aposentadoria voluntária' },
              SituacaoFuncionalAnterior: 'Ativo permanente',
            },
          ]
        : [],
    RegimesJuridicos:
      link.status === 'Estagiário'
        ? []
        : [
            ...(since < '1990-12-12'
              ? [
                  {
                    Regime: { Descricao: 'Consolidação das Leis do Trabalho', Sigla: 'CLT' },
                    DataInicio: since,
                    DataFim: '1990-12-11',
                  },
                ]
              : []),
            {
              Regime: { Descricao: 'Regime Jurídico Único', Sigla: 'RJU' },
              DataInicio: since < '1990-12-12' ? '1990-12-12' : since,
              DataFim: '',
            },
          ],
  })
  return { earlier, dossier }
}
