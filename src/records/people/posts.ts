import { record, Text, type Value } from '../../runtime/record.ts'
import { CodigoDescricaoRec } from '../requests/lookups.ts'
import { OcorrenciaRec } from './attendance.ts'

// The post held under an employment link, how it was entered and left, and its history. Dates are text as the server sends it.

export const DadosEntradaRec = record({
  DataNomeacao: Text,
  DataPosse: Text,
  DiplomaLegal: Text,
  DataPublicacao: Text,
})
export type DadosEntradaRec = Value<typeof DadosEntradaRec>

export const FormaEntradaRec = record({ Codigo: Text, Descricao: Text, DiplomaLegal: Text })
export type FormaEntradaRec = Value<typeof FormaEntradaRec>

export const DadosVacanciaRec = record(
  { DiplomaLegal: Text, DataVacancia: Text, FormaSaida: CodigoDescricaoRec },
  { DataVacancia: 'DataVacancia', FormaSaida: 'FormaSaida' },
)
export type DadosVacanciaRec = Value<typeof DadosVacanciaRec>

export const situacaoFuncionalRec = record({ codigo: Text, descricao: Text })
export type situacaoFuncionalRec = Value<typeof situacaoFuncionalRec>

export const RegimeJuridicoRec = record({ Descricao: Text, Sigla: Text })
export type RegimeJuridicoRec = Value<typeof RegimeJuridicoRec>

export const RegimeJuridicoCargoRec = record({ Codigo: Text, DataInicio: Text, Descricao: Text })
export type RegimeJuridicoCargoRec = Value<typeof RegimeJuridicoCargoRec>

/** One legal regime that a link has been under. */
export const RegimesJuridicosSituacaoItemRec = record({
  Regime: RegimeJuridicoRec,
  DataInicio: Text,
  DataFim: Text,
})
export type RegimesJuridicosSituacaoItemRec = Value<typeof RegimesJuridicosSituacaoItemRec>

/** A legal act. */
export const DiplomaLegalRec = record({ Data: Text, Descricao: Text, Numero: Text })
export type DiplomaLegalRec = Value<typeof DiplomaLegalRec>

export const ModificacaoFuncionalRec = record({
  DiplomaLegal: DiplomaLegalRec,
  Ocorrencia: OcorrenciaRec,
  SituacaoFuncionalAnterior: Text,
})
export type ModificacaoFuncionalRec = Value<typeof ModificacaoFuncionalRec>

export const RedistribuicaoReformaRec = record({ ReferenciaAnterior: Text, ReferenciaAtual: Text })
export type RedistribuicaoReformaRec = Value<typeof RedistribuicaoReformaRec>

/** A post from which the present one has come. */
export const GetOriginariasResponseRec = record({ Cargo: Text, Orgao: Text, DataInicio: Text, DataFim: Text })
export type GetOriginariasResponseRec = Value<typeof GetOriginariasResponseRec>

export const CargoRec = record({ Codigo: Text, Descricao: Text, CodigoVaga: Text, EstagioProbatorio: Text })
export const CargoEmpregoRec = record({
  Codigo: Text,
  Denominacao: Text,
  Classe: Text,
  Padrao: Text,
  JornadaSemanal: Text,
})
export type CargoEmpregoRec = Value<typeof CargoEmpregoRec>
