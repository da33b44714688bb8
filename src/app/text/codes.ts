import { settings } from '../settings.ts'
import { lookUp } from './situation.ts'

export const GetDescricaoTipoEvento = lookUp(
  { ENT: 'Entrada', SIN: 'Começo de Intervalo', EIN: 'Término de Intervalo', SAI: 'Saída' },
  '',
)

export const GetDescricaoTipoResponsavel = lookUp(
  {
    CHF: 'Chefia',
    ORG: 'Órgão',
    ORC: 'Órgão Central',
    SRV: 'Servidor / Empregado / Estagiário',
    UPG: 'UPAG',
    STS: 'Sistema de Tratamento de Saldo',
  },
  '',
)

export const GetSituacaoFrequencia = lookUp(
  { NHM: 'Não Homologada', PHM: 'Pré Homologada', HOM: 'Homologada' },
  '',
)

const PROFICIENCIES = ['NEN', 'BAS', 'INT', 'AVA']
export const ProficienciaIdiomaToRating = (text: string) => Math.max(0, PROFICIENCIES.indexOf(text))
export const RatingToProficienciaIdioma = (rating: number) => PROFICIENCIES[rating] ?? 'NEN'

export function GetMargemConsignacao(Mes: number, Ano: number) {
  if (Ano === 2023) return 'Consignações facultativas'
  const raised = (Ano === 2021 && Mes > 3) || (Ano === 2022 && Mes > 7)
  return `Margem Consignável ${raised ? 35 : 30}%`
}

/** What a request's state, as the server keeps it, is called on the screens. */
export const DeParaSituacaoSolicitacao = lookUp(
  {
    RASCUNHO: 'Em Rascunho',
    EM_PREPARACAO: 'Aguardando Preenchimento',
    EM_ANALISE: 'Em Análise',
    DEVOLVIDO: 'Devolvido',
    DEFERIDO: 'Deferido',
    DEFERIDO_PARCIALMENTE: 'Deferido Parcialmente',
    INDEFERIDO: 'Indeferido',
    CANCELADO: 'Cancelado',
  },
  '',
)

export const IsPilotoSimuladorAposentadoria = (orgao: number) =>
  settings.retirementSimulatorAgencies.includes(orgao)

const cents = new Intl.NumberFormat('en', { useGrouping: false, maximumFractionDigits: 2 })
/** Rounded as one does on paper, which 1.005 in binary would not be. */
export const ConverteNotaPara2CasasDecimais = (nota: number) => Number(cents.format(nota))
