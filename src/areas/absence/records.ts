import { AnexoItemRec } from '../../records/requests/files.ts'
import { PostGravaRequerimentoRequestRec } from '../../records/requests/request.ts'
import { Bool, exact, Integer, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

// The absence notice.

export const TipoAfastamentoRec = exact({
  Id: Integer,
  Nome: Text,
  DiasAfastamento: Integer,
  Mnemonico: Text,
})
export const TipoAfastamentoTextRecord = exact({ TipoAfastamento: TipoAfastamentoRec, Nome2: Text })

/** A family relationship, with the document that proves it. */
export const VinculoFamiliarRec = exact({
  Id: Integer,
  NomeDoVinculo: Text,
  DescricaoAnexo: Text,
  MnemonicoAnexo: Text,
})

/** A document type that the notice takes. */
export const RequerimentoTipoSolicitacaoRec = record({ Mnemonico: Text, Descricao: Text })
export type RequerimentoTipoSolicitacaoRec = Value<typeof RequerimentoTipoSolicitacaoRec>

/** The notice in progress, as `JsonAfastamentos` carries it. */
export const AfastamentoDocumentosRec = exact({
  Requerimento: PostGravaRequerimentoRequestRec,
  Anexos: list(AnexoItemRec),
  DescricaoRequerimento: Text,
})

// Absences as the server reports them.

export const OcorrenciaAfastamentoItemRec = record(
  { DataInicio: Text, DataFim: Text, NumeroDias: Text, IncideAposentadoria: Bool },
  { IncideAposentadoria: 'IncideAposentadoria' },
)
export const GrupoAfastamemtoRec = record({
  Codigo: Text,
  Descricao: Text,
  Ocorrencias: list(OcorrenciaAfastamentoItemRec),
})
export type GrupoAfastamemtoRec = Value<typeof GrupoAfastamemtoRec>
export const GetAfastamentoRestResponseRec = record(
  { Grupos: list(GrupoAfastamemtoRec), MsgTotalRegistros: Text },
  { MsgTotalRegistros: 'MsgTotalRegistros' },
)

/** One absence, with how long it lasts. */
export const AfastamentoItemRec = record({
  Codigo: LongInteger,
  DataFim: Text,
  DataInicio: Text,
  Descricao: Text,
  QtdeDias: LongInteger,
})

/** One absence of the list; as JSON it opens the detail. */
export const AfastamentoDataRec = exact({ Descricao: Text, ...OcorrenciaAfastamentoItemRec.fields })
export type AfastamentoDataRec = Value<typeof AfastamentoDataRec>
