import { LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'
import { OpcaoRemuneracaoRec } from './functional-pay.ts'
import { DadosEntradaRec, DadosVacanciaRec, FormaEntradaRec } from './posts.ts'

// Appointments, service time and leaves. Dates are text as the server sends it.

export const FuncaoProvimentoRec = record({
  Codigo: Text,
  Descricao: Text,
  Tipo: Text,
  Denominacao: Text,
  UorgExercicio: Text,
})
export type FuncaoProvimentoRec = Value<typeof FuncaoProvimentoRec>

export const AdicionalTempoServicoRec = record({ MesConcessaoAnuenio: Text, Percentual: Text })
export type AdicionalTempoServicoRec = Value<typeof AdicionalTempoServicoRec>

/** An appointment to a post, or a period of service time. */
export const ProvimentosCargoItemRec = record({
  Id: LongInteger,
  Descricao: Text,
  Orgao: Text,
  DataInicio: Text,
  DataFim: Text,
})
export type ProvimentosCargoItemRec = Value<typeof ProvimentosCargoItemRec>

export const ProvimentosFuncaoItemRec = record({
  Id: LongInteger,
  Funcao: FuncaoProvimentoRec,
  DataInicio: Text,
  DataFim: Text,
})
export type ProvimentosFuncaoItemRec = Value<typeof ProvimentosFuncaoItemRec>

export const GetFuncionalProvimentoCargoDetalheRestResponseRec = record({
  Provimento: ProvimentosCargoItemRec,
  DadosEntrada: DadosEntradaRec,
  FormaEntrada: FormaEntradaRec,
  DadosVacancia: DadosVacanciaRec,
})
export type GetFuncionalProvimentoCargoDetalheRestResponseRec = Value<
  typeof GetFuncionalProvimentoCargoDetalheRestResponseRec
>

export const GetFuncionalProvimentoFuncaoDetalheRestResponseRec = record({
  Provimento: ProvimentosFuncaoItemRec,
  DiplomaLegal: Text,
  DataPublicacao: Text,
  OpcoesRemuneracao: list(OpcaoRemuneracaoRec),
})
export type GetFuncionalProvimentoFuncaoDetalheRestResponseRec = Value<
  typeof GetFuncionalProvimentoFuncaoDetalheRestResponseRec
>

export const GetFuncionalTempoServicoRestResponseRec = record({
  TemposServico: list(ProvimentosCargoItemRec),
  TotalDiasAverbados: LongInteger,
})
export type GetFuncionalTempoServicoRestResponseRec = Value<typeof GetFuncionalTempoServicoRestResponseRec>

export const GetFuncionalTempoServicoDetalheRestResponseRec = record({
  Periodo: ProvimentosCargoItemRec,
  Dias: LongInteger,
  Finalidade: Text,
  DiplomaLegal: Text,
})
export type GetFuncionalTempoServicoDetalheRestResponseRec = Value<
  typeof GetFuncionalTempoServicoDetalheRestResponseRec
>

/** Months of leave earned by five years of service. */
export const LicencasPremioItemRec = record({
  DataInicioAquisitivo: Text,
  DataFimAquisitivo: Text,
  DiasAdquiridos: LongInteger,
  DiasUsufruidos: LongInteger,
})
export type LicencasPremioItemRec = Value<typeof LicencasPremioItemRec>
export const GetFuncionalLicencaPremioRestResponseRec = record({
  LicencasPremio: list(LicencasPremioItemRec),
})
export type GetFuncionalLicencaPremioRestResponseRec = Value<typeof GetFuncionalLicencaPremioRestResponseRec>

export const GetFuncionalLicencaIncentivadaRestResponseRec = record({
  Id: LongInteger,
  DataInicio: Text,
  DataFim: Text,
  Incentivo: Text,
  DiplomaLegal: Text,
})
export type GetFuncionalLicencaIncentivadaRestResponseRec = Value<
  typeof GetFuncionalLicencaIncentivadaRestResponseRec
>

export const GetFuncionalReducaoJornadaRestResponseRec = record({
  Id: LongInteger,
  DataInicio: Text,
  DataFim: Text,
  JornadaAnterior: Text,
  JornadaReduzida: Text,
  DiplomaLegal: Text,
})
export type GetFuncionalReducaoJornadaRestResponseRec = Value<
  typeof GetFuncionalReducaoJornadaRestResponseRec
>
